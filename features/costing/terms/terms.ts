import { listOf, type ServerList } from '#/core/api/listOf';
import { t } from '#/core/i18n/translate';
import { asText } from '#/core/values/conversions';
import { accepting, decimal } from '#/core/values/inputFilters';
import type { Choice } from '#/ui/choices/choices';
import type { FieldRow } from '#/ui/form/Fields';
import { required } from '#/ui/form/useForm';

export type TermsRecord = {
  dropdownvalues?: Record<string, ServerList<Choice>>;
  /** A chosen term comes as its name with "_id" and with "_value". */
  terms_details?: Record<string, unknown>;
};

/** In the order of the request, which is not quite that of the screen. */
const names = [
  'solar_plant',
  'fees_deposits',
  'taxes_duties',
  'taxes_safeguard_duties',
  'offer_validity',
  'project_completion_period',
  'project_start_date',
  'transport_charges',
  'insurance_charges',
  'system_workship_warranty',
  'module_output_warranty',
  'inverter_warranty',
  'amc_duration',
  'visit_during_amc',
  'cleaning_contract',
  'o_n_m_escalation',
  'approx_generation',
  'extra_visit_charges',
  'cable_loss',
  'sim_card_charges',
  'data_logger_charges',
  'wind_velocity',
  'jurisdiction',
  'geo_technical_survey',
  'soil_test',
  'structural_audit',
  'proj_penalty_charges',
  'less_gen_penalty_charges',
] as const;

type Name = (typeof names)[number];
type Terms = Record<Name, string>;
type Row = FieldRow<Terms>;

const numberIn = decimal({ leadingPoint: false });
const lettersIn = accepting(/^[A-Za-z\s]*$/);
const number = (name: Name, label: string): Row => ({ name, label, input: 'number', filter: numberIn });

export function sectionsOf({ dropdownvalues, terms_details }: TermsRecord): { title: string; rows: Row[] }[] {
  const choice = (name: Name, label: string, list: string = name): Row => ({
    name,
    label,
    input: 'choice',
    title: label,
    choices: listOf(dropdownvalues?.[list]),
    shown: asText(terms_details?.[`${name}_id`]) && asText(terms_details?.[`${name}_value`]),
    rule: required(`Select ${label}`),
  });
  return [
    {
      title: t('general'),
      rows: [
        choice('solar_plant', t('installationOfSolarPlant'), 'installation_solar_plant'),
        choice('fees_deposits', t('governmentFeesAndDeposits'), 'goverment_fees_duties'),
        choice('taxes_duties', t('taxesAndDuties')),
        choice('taxes_safeguard_duties', t('unforseenTaxesSafeguradDuty')),
        number('offer_validity', t('validityOfOfferInDays')),
        number('project_completion_period', t('projectCompletionPeriodInWeeks')),
        choice('project_start_date', t('projectStartDate')),
        choice('transport_charges', t('transportCharges')),
        choice('insurance_charges', t('insuranceCharges')),
      ],
    },
    {
      title: t('warranty'),
      rows: [
        number('system_workship_warranty', t('systemWorkmanshipWarrantyInYears')),
        number('module_output_warranty', t('moduleOutputWarrantyInYears')),
        number('inverter_warranty', t('inverterW')),
      ],
    },
    {
      title: t('amc'),
      rows: [
        number('amc_duration', 'AMC Duration (in Years)'),
        number('visit_during_amc', 'Visits During AMC (Nos.)'),
        number('cleaning_contract', 'Cleaning Contract (Rs)'),
      ],
    },
    {
      title: t('oAndMCharges'),
      rows: [
        number('o_n_m_escalation', t('oAndMEscalationInPercentage')),
        number('approx_generation', t('approxGenerationKwh')),
        number('extra_visit_charges', t('extraVisitCharges')),
        number('cable_loss', t('cableLossInPercentage')),
      ],
    },
    {
      title: t('simData'),
      rows: [
        number('data_logger_charges', t('dataLoggerCharges')),
        number('sim_card_charges', t('simCardCharges')),
        number('wind_velocity', t('windVelocityInKmph')),
        { name: 'jurisdiction', label: t('juridiction'), filter: lettersIn, autoCapitalize: 'words' },
      ],
    },
    {
      title: t('additionalDetails'),
      rows: [
        choice('geo_technical_survey', t('geoTechnicalSurvey')),
        choice('soil_test', t('soilTest')),
        choice('structural_audit', t('structuralAudit'), 'structure_audit'),
        number('proj_penalty_charges', t('delayOfProjectPenaltyChargesInPercentage')),
        number('less_gen_penalty_charges', t('lessGenerationPenaltyCharges')),
      ],
    },
  ];
}

export const termsValues = (rows: Row[], { terms_details }: TermsRecord) =>
  Object.fromEntries(
    rows.map(({ name, input }) => [name, asText(terms_details?.[input === 'choice' ? `${name}_id` : name])]),
  ) as Terms;

export const toFields = (project_id: string, terms: Terms) => ({
  porj_id: project_id, // spelt so by the server
  ...Object.fromEntries(names.map(name => [name, terms[name]])),
});
