import { numbered } from '../../engine/answers';
import { type Db, table } from '../../engine/table';
import { dayAgo } from '../days';
import { sampleFile } from '../files';
import { projectOrLead } from '../leads';
import { cameWith, type Project } from '../projects';

type Texts = Record<string, string>;

/** The terms of a project's offer, each part under the names by which it was saved. */
export type Terms = {
  projectId: number;
  details: Texts;
  scope: Texts[];
  invoice: Texts | undefined;
  documents: { id: number; position_order: number; termspath: string; is_default: number }[];
};

const borneBy = numbered('Installer', 'Customer');
const included = numbered('Included', 'Extra at actuals');

/** The chosen terms: the name of each, the name of its list, and the list. */
export const chosenTerms = [
  ['solar_plant', 'installation_solar_plant', numbered('Rooftop', 'Ground mounted')],
  ['fees_deposits', 'goverment_fees_duties', included],
  ['taxes_duties', 'taxes_duties', included],
  ['taxes_safeguard_duties', 'taxes_safeguard_duties', borneBy],
  ['project_start_date', 'project_start_date', numbered('From the order', 'From the advance', 'From the approval')],
  ['transport_charges', 'transport_charges', included],
  ['insurance_charges', 'insurance_charges', included],
  ['geo_technical_survey', 'geo_technical_survey', borneBy],
  ['soil_test', 'soil_test', borneBy],
  ['structural_audit', 'structure_audit', borneBy],
] as const;

export const usualValues = {
  offer_validity: 15,
  project_completion_period: 6,
  system_workship_warranty: 5,
  module_output_warranty: 25,
  inverter_warranty: 8,
  amc_duration: 5,
  visit_during_amc: 20,
  cleaning_contract: 3600,
  o_n_m_escalation: 5,
  approx_generation: 1520,
  extra_visit_charges: 500,
  cable_loss: 1.5,
  data_logger_charges: 4500,
  sim_card_charges: 1200,
  wind_velocity: 150,
  jurisdiction: 'Sundarvel',
  proj_penalty_charges: 0.5,
  less_gen_penalty_charges: 2,
};

export const scopeLists = {
  category: numbered('Design', 'Supply', 'Civil Work', 'Approvals', 'Maintenance'),
  scope: numbered('Installer', 'Customer', 'Both'),
};

const work = (para_category_id: string, item_name: string, item_description: string, para_scope_id: string) => ({
  para_category_id,
  item_name,
  item_description,
  para_scope_id,
});

function sampleTerms(project: Project): Terms {
  const projectId = project.id;
  if (!cameWith(project, 'Proposal')) return { projectId, details: {}, scope: [], invoice: undefined, documents: [] };
  const invoice = {
    piandinvoicetermsDate: dayAgo(12),
    dispatch_doc_no: `26${projectId}`,
    delivery_note_date: dayAgo(10),
    dispatch_through: 'Own vehicle',
    destination: project.site.city,
    pi_invoice_tc: 'Free at site',
  };
  return {
    projectId,
    details: Object.fromEntries(chosenTerms.map(([name], index) => [name, String((index % 2) + 1)])),
    scope: [
      work('2', 'Modules and inverter', 'Delivered to the roof', '1'),
      work('3', 'Foundations', 'Concrete blocks without drilling the slab', '1'),
      work('5', 'Water for cleaning', 'A tap on the roof', '2'),
    ],
    invoice: cameWith(project, 'Work Order') ? invoice : undefined,
    documents: ['Standard terms.pdf', 'Terms with AMC.pdf'].map((name, index) => ({
      id: 71 + index,
      position_order: index + 1,
      termspath: sampleFile('pdf', name),
      is_default: Number(index === 0),
    })),
  };
}

const terms = table<Terms>('terms', () => []);

export function termsOf(db: Db, projectId: unknown) {
  const project = projectOrLead(db, projectId);
  if (!project) return;
  const rows = terms.of(db);
  if (!rows.some(row => row.projectId === project.id)) rows.push(sampleTerms(project));
  return rows.find(row => row.projectId === project.id);
}
