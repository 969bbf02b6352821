import type { ServerList } from '#/core/api/listOf';
import { axisOf, type EstimatePoint, monthPoints } from '#/domain/estimates/chartPoints';
import { BarChart } from '#/ui/charts/BarChart';
import { Section } from '#/ui/page/Section';

/** What a plant yields over the year. */
export function MonthlyGeneration({ months }: { months: ServerList<EstimatePoint> }) {
  const points = monthPoints(months);
  return (
    <Section title="Monthly Generation">
      <BarChart name="Monthly Generation" points={points} {...axisOf(points)} unit="kWh" labelEvery={1} />
    </Section>
  );
}
