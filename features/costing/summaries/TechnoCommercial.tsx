import type { ServerList } from '#/core/api/listOf';
import { toast } from '#/core/api/tell';
import { useOnReply } from '#/core/api/useOnReply';
import { useServerRecord } from '#/core/api/useServerRecord';
import { t } from '#/core/i18n/translate';
import { openByName, returnTo } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import type { EstimatePoint } from '#/domain/estimates/chartPoints';
import { Button } from '#/ui/controls/Button';
import { Card } from '#/ui/page/Card';
import { FigureRow } from '#/ui/page/FigureRow';
import { Screen } from '#/ui/page/Screen';
import { Loaded } from '#/ui/page/states';
import type { Figure } from '../commercial/costing';
import { MonthlyGeneration } from '../MonthlyGeneration';

const figures = [
  { name: 'recommended_capacity', label: t('recommendedCapacityInKw'), none: '0' },
  { name: 'estimated_cost', label: t('estimatedCostInRupee'), none: '0.0' },
  { name: 'subsidy_amount', label: t('subsidyInRupee'), none: '0.0' },
  { name: 'avg_generate', label: t('avgMonthlyGenerationInKw'), none: '0.0' },
  { name: 'fin_incentive', label: t('savingsInRupee'), none: '0.0' },
  { name: 'payback', label: t('playbackInYears'), none: '0.0' },
] as const;

type TechnoCommercialSummary = Partial<Record<(typeof figures)[number]['name'], Figure>> & {
  chart_data?: { monthArr_FE?: ServerList<EstimatePoint> };
};

/** The last step of an offer: what the plant costs, yields and saves. */
export function TechnoCommercial({ route }: ScreenProps<'TechnoCommercial'>) {
  const { PROJECT_ID } = route.params;
  const summary = useServerRecord<{ msg?: string; result?: TechnoCommercialSummary }>('getTechnoCommercialData', {
    proj_id: String(PROJECT_ID),
  });
  useOnReply(summary, ({ msg }) => toast(msg));

  function backToProject() {
    const params = { isFrom: 'TechnoCommercial', PROJECT_ID } as const;
    // An open dashboard keeps its other parameters: that of a lead would lose the way to edit it.
    if (!returnTo('ProjectDashBoard', params)) openByName('ProjectDashBoard', params);
  }

  return (
    <Screen footer={<Button title={t('backToProject')} onPress={backToProject} />}>
      <Loaded from={summary}>
        {({ result }) => (
          <>
            <Card>
              {figures.map(({ name, label, none }) => (
                <FigureRow key={name} label={label} value={result?.[name] || none} />
              ))}
            </Card>
            <MonthlyGeneration months={result?.chart_data?.monthArr_FE} />
          </>
        )}
      </Loaded>
    </Screen>
  );
}
