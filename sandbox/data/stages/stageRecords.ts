import { type Db, table } from '../../engine/table';
import { dayAgo, dayAndClockTime, daysAgo } from '../days';
import { sampleFile } from '../files';
import { hasReached, type Project, sampleProjects } from '../projects';

/** What a stage's form has sent for a project, under the server's names: its texts, and the addresses of its files. */
type StageRecord = { projectId: number; entered: Record<string, string | number | null> };

function stageRecords(name: string, sample: () => StageRecord[]) {
  const records = table(name, sample);
  const find = (db: Db, project: Project) => records.of(db).find(({ projectId }) => projectId === project.id)?.entered;
  return {
    /** Nothing before the first save. */
    find,
    save(db: Db, project: Project, changes: StageRecord['entered']) {
      const known = find(db, project);
      if (known) Object.assign(known, changes);
      else records.of(db).push({ projectId: project.id, entered: changes });
    },
  };
}

export const customerRecords = stageRecords('customerRecords', () => [
  {
    projectId: 4711,
    entered: {
      application_no: 'GJ/RT/204418',
      submbited_date: dayAgo(22),
      registration_date: dayAgo(19),
      loan_required: 1,
      network: '1',
      ac_holder_name: 'Meera Raghunathan',
      bank_ac_no: '000111222333',
      ifsc_code: 'SCBX0000123',
      micr_code: '380999001',
      bank_name: 'Sundarvel Co-operative Bank',
      branch_name: 'Market',
      cancelled_cheque_image: sampleFile('card', 'Cancelled cheque.jpg'),
    },
  },
]);

export const liaisonings = stageRecords('liaisonings', () => [
  {
    projectId: 4711,
    entered: {
      registration_fees: 1180,
      registration_date: dayAgo(19),
      registration_receipt_number: '20441807',
      registration_receipt: sampleFile('card', 'Registration receipt.jpg'),
      est_duedate: dayAgo(12),
      est_paiddate: dayAgo(13),
      est_amount: '2950.00',
      purchase_remark: null,
      ppa_signed_doc: sampleFile('pdf', 'Agreement #2.pdf'),
      subsidy_inward_amount: 0,
    },
  },
]);

export const commissionings = stageRecords('commissionings', () => [
  {
    projectId: 4711,
    entered: { site_photo: sampleFile('roof', 'Site from the east.jpg'), distribution_company: dayAgo(2) },
  },
  ...sampleProjects()
    .filter(project => hasReached(project, 'Commissioning'))
    .map(({ id }) => ({
      projectId: id,
      entered: {
        certificate_no: `CC-${id}`,
        certificate_photo: sampleFile('card', 'Commissioning certificate.jpg'),
        project_complete: 1,
        project_complete_date: dayAgo(350),
        warrantycard_date: dayAgo(350 - 5 * 365),
      },
    })),
]);

export const loans = stageRecords('loans', () => [
  { projectId: 4711, entered: { need_loan: '1', electricity_bill: sampleFile('pdf', 'Electricity bill #7.pdf') } },
]);

/** One of several files of a project. */
export type ProjectFile = { id: number; projectId: number; url: string; datetime: string };

const filed = (id: number, url: string, days: number) => ({
  id,
  projectId: 4711,
  url,
  datetime: dayAndClockTime(daysAgo(days, '15:40')),
});

export const commissioningImages = table<ProjectFile>('commissioningImages', () => [
  filed(1, sampleFile('modules', 'Modules in place.jpg'), 3),
]);

export const drawings = table<ProjectFile>('drawings', () => [
  filed(1, sampleFile('pdf', 'Single line diagram.pdf'), 18),
  filed(2, sampleFile('roof', 'Roof layout.JPG'), 17),
]);
