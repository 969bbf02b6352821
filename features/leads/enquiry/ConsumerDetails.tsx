import { listOf, type ServerList } from '#/core/api/listOf';
import { useStable } from '#/core/api/useStable';
import { t } from '#/core/i18n/translate';
import { countIn, type Filter } from '#/core/values/inputFilters';
import { CategoryTiles } from '#/domain/categories/CategoryTiles';
import { ROOFTOP } from '#/domain/enquiries/enquiryForm';
import type { EnquiryLists } from '#/domain/enquiries/useEnquiryLists';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { choicesOfTexts } from '#/ui/choices/choices';
import { YES, yesOrNo } from '#/ui/choices/yesOrNo';
import { type FieldRow, Fields } from '#/ui/form/Fields';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { AddressField } from '#/ui/map/AddressField';
import { Section } from '#/ui/page/Section';
import { amountIn } from '../inputs';
import { type LeadNote, LeadNotes } from '../LeadNotes';
import type { Location } from './useLocation';
import { type LeadForm, type LeadFormState, RESIDENTIAL } from './values';

const SUBSIDY = '34002';

const subsidies = [
  { id: '34001', name: 'Non Subsidy' },
  { id: SUBSIDY, name: 'Subsidy' },
];
const priorities = [
  { id: '1', name: 'High' },
  { id: '2', name: 'Medium' },
  { id: '3', name: 'Low' },
];

/** The sources of which more has to be said. */
const sourceLabels: Record<string, string | undefined> = {
  1: ' Source of Cold Calling',
  2: ' Source of Reference',
  7: ' Source of Other',
};

const remarks: FieldRow<LeadFormState>[] = [{ name: 'remark', label: t('remarks'), input: 'notes' }];

const housesIn: Filter = (text, before) => countIn(text, before)?.replace(/^0$/, '1');
const isHome = ({ category }: LeadFormState) => category === RESIDENTIAL;
const isMetered = ({ projectType }: LeadFormState) => [ROOFTOP.id, '14009'].includes(projectType);

function kindOfLead(from: EnquiryLists, opened: LeadFormState, pro: boolean): FieldRow<LeadFormState>[] {
  const lists = from.reply ?? {};
  const question = { input: 'radio', choices: yesOrNo, when: isHome } as const;
  return [
    { name: 'commonMeter', label: 'ConnectionType (RWA)', ...question },
    {
      name: 'houses',
      label: 'Number of Houses',
      input: 'number',
      filter: housesIn,
      when: all => isHome(all) && all.commonMeter === YES,
    },
    { name: 'enhancement', label: 'Project Enhancement', ...question },
    {
      name: 'existingCapacity',
      label: 'PV Capacity Enhancement (kW)',
      input: 'number',
      filter: amountIn,
      when: all => isHome(all) && all.enhancement === YES,
    },
    { name: 'subsidy', label: 'Subsidy Type', input: 'chips', choices: subsidies, when: isHome },
    {
      name: 'scheme',
      label: 'Scheme',
      input: 'chips',
      choices: listOf(lists.scheme),
      when: all => isHome(all) && all.subsidy === SUBSIDY,
    },
    { name: 'leadType', label: 'Type of Lead', input: 'chips', choices: choicesOfTexts(['B2B', 'B2C']) },
    {
      name: 'businessModel',
      label: 'Bussiness Model',
      input: 'chips',
      choices: listOf(lists.Bussiness_model),
      when: isMetered,
    },
    { name: 'metering', label: 'Metering', input: 'chips', choices: listOf(lists.Metering), when: isMetered },
    { name: 'priority', label: 'Priority', input: 'chips', choices: priorities, when: () => pro },
    {
      name: 'branch',
      label: 'Branch',
      title: 'Branch',
      input: 'choice',
      choices: listOf(lists.branchList),
      from,
      shown: opened.branchName,
      when: () => pro,
    },
    {
      name: 'projectType',
      label: 'Project Type',
      title: 'Project Type',
      input: 'choice',
      choices: listOf(lists.project_type),
      from,
      shown: opened.projectTypeName,
    },
  ];
}

type Props = {
  form: LeadForm;
  /** The values with which the form opened. */
  opened: LeadFormState;
  lists: EnquiryLists;
  pro: boolean;
  onPlace: Location['takePlace'];
  notes: ServerList<LeadNote>;
};

/** What kind of lead it is, where the plant is to stand, and how the company heard of it. */
export function ConsumerDetails({ form, opened, lists, pro, onPlace, notes }: Props) {
  const sourceLabel = sourceLabels[form.values.source];
  const pickSource = useStable((source: string) => form.change({ source, sourceText: '' }));
  const typeSourceText = useStable((text: string) => {
    form.set.sourceText(text);
    form.setError('sourceText', !text.trim() && 'This field is required.');
  });

  return (
    <Section title="Consumer Details" folds="closed">
      <CategoryTiles {...form.choice('category')} />
      <Fields form={form} rows={kindOfLead(lists, opened, pro)} />
      <AddressField label="Project Location" required {...form.text('address')} onPick={onPlace} />
      {pro && (
        <>
          <ChoiceField
            label="Status of Lead"
            title="Status Of Lead"
            choices={listOf(lists.reply?.inquiry_status)}
            from={lists}
            shown={opened.statusName}
            {...form.choice('status')}
          />
          <ChoiceField
            label="Source of Lead"
            title="Source Of Lead"
            choices={listOf(lists.reply?.source_lead)}
            from={lists}
            shown={opened.sourceName}
            value={form.values.source}
            onChange={pickSource}
          />
        </>
      )}
      {sourceLabel && (
        <FloatingTextInput label={sourceLabel} required {...form.text('sourceText')} onChangeText={typeSourceText} />
      )}
      <Fields form={form} rows={remarks} />
      <LeadNotes notes={notes} />
    </Section>
  );
}
