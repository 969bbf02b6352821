import type { AddressRecord } from '#/core/geo/addressRecord';
import type { ScreenProps } from '#/core/navigation/screens';
import { usePlaces } from '#/domain/places/usePlaces';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { Fields } from '#/ui/form/Fields';
import { AddressField } from '#/ui/map/AddressField';
import { Section } from '#/ui/page/Section';
import { FieldCard } from '../fields/FieldCard';
import { additional, contact, customerStep, type CustomerValues, withAddress } from './customerStep';
import { type StepCards, StepPage } from './StepPage';

export const SiteSurveyStep1Customer = ({ route }: ScreenProps<'SiteSurveyStep1Customer'>) => (
  <StepPage step={customerStep} params={route.params} cards={CustomerCards} />
);

function CustomerCards({ form }: StepCards<CustomerValues>) {
  const places = usePlaces(form.values, form.change, { with: 'taluka' });

  function takePlace(place: AddressRecord) {
    form.change(withAddress(place));
    places.takeStateOf(place);
  }

  return (
    <>
      <FieldCard>
        <Fields form={form} rows={contact} />
      </FieldCard>
      <Section title="Additional Information" folds="closed">
        <Fields form={form} rows={additional} />
        <AddressField label="Address" onPick={takePlace} {...form.text('address1')} />
        <ChoiceField {...places.state} required error={form.errors.state} />
        {form.values.state !== '' && <ChoiceField {...places.district} />}
        {form.values.district !== '' && <ChoiceField {...places.taluka} />}
      </Section>
    </>
  );
}
