import type { Filter } from '#/core/values/inputFilters';
import { AreaField } from '#/ui/form/AreaField';
import type { Form } from '#/ui/form/useForm';

type Props = { form: Pick<Form<{ area: string; areaUnit: string }>, 'values' | 'text' | 'set'>; filter: Filter };

/** The roof of an enquiry or a lead, beside its unit. */
export const RoofAreaField = ({ form, filter }: Props) => (
  <AreaField
    label="Area of the Roof Top"
    filter={filter}
    {...form.text('area')}
    unit={form.values.areaUnit}
    onUnitChange={form.set.areaUnit}
  />
);
