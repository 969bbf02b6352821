import { t } from '#/core/i18n/translate';
import { RadioChoice } from '#/ui/choices/RadioChoice';
import { DateField } from '#/ui/dates/DateField';
import { BesideCountryCode } from '#/ui/form/BesideCountryCode';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { MobileField } from '#/ui/form/MobileField';
import type { Form } from '#/ui/form/useForm';
import { AddressField } from '#/ui/map/AddressField';

/** A field of a report. */
export type Row<Name extends string> = {
  name: Name;
  label: string;
  input?: 'text' | 'notes' | 'number' | 'date' | 'address' | 'mobile' | 'yesNo' | 'fixed';
  /** Stands behind the value. */
  unit?: string;
};

type Props<Name extends string> = { form: Form<Record<Name, string>>; rows: Row<Name>[] };

const oneLine = { minHeight: 34 }; // and more as the text grows

/** Draws the fields of a table in its order. */
export function ReportFields<Name extends string>({ form, rows }: Props<Name>) {
  return rows.map(({ name, label, input = 'text', unit }) => {
    switch (input) {
      case 'date':
        return <DateField key={name} label={label} clearable {...form.choice(name)} />;
      case 'notes':
        return <FloatingTextInput key={name} label={label} multiline textStyle={oneLine} {...form.text(name)} />;
      case 'mobile':
        return (
          <BesideCountryCode key={name}>
            <MobileField label={label} {...form.text(name)} />
          </BesideCountryCode>
        );
      case 'yesNo':
        return <YesNo key={name} label={label} {...form.choice(name)} />;
      case 'address':
        return <AddressField key={name} {...form.text(name)} />;
      case 'fixed':
        return <FixedField key={name} label={label} value={form.values[name]} />;
      default:
        return (
          <FloatingTextInput
            key={name}
            label={label}
            suffix={unit}
            keyboardType={input === 'number' ? 'numeric' : 'default'}
            {...form.text(name)}
          />
        );
    }
  });
}

function YesNo(question: { label: string; value: string; onChange: (answer: string) => void }) {
  return (
    <RadioChoice
      {...question}
      bold
      choices={[
        { id: 'true', text: t('yes') },
        { id: 'false', text: t('no') },
      ]}
    />
  );
}

/** Shows a value that the user can't change. */
export function FixedField({ label, value }: { label: string; value: string }) {
  return <FloatingTextInput label={label} inputValue={value} editable={false} editableBg={false} />;
}
