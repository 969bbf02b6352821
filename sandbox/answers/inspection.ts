import { withOrigin } from '../data/people';
import { type Answers, type Ask, ok, pdf, refused } from '../engine/answers';
import { table } from '../engine/table';
import { siteIn } from '../services/geo/addresses';

type Report = Record<string, unknown> & { project_id: string };

/** The reports for the state's energy agency: one of a project in its first quarter, and one that is complete. */
const geda = table<Report>('gedaReports', () => [
  {
    project_id: '4711',
    at_place: 'Sundarvel',
    of_capacity: '4.4',
    sr_no: '2026071',
    supplied_by: 'Sunvale Rooftop Energy',
    date_of_commissioning: '18-09-2026',
    consumer_name: 'Meera Raghunathan',
    consumer_no: '27010045518',
    consumer_address: siteIn('Sundarvel', 0).address,
    system_capacity: '4.4',
    rating: '5',
    last_quarter_reading: '30-09-2026',
    meter_last_quarter: '212',
    inverter_last_quarter: '215',
  },
  {
    project_id: '4713',
    at_place: 'Sundarvel',
    of_capacity: '25',
    sr_no: '2025113',
    supplied_by: 'Sunvale Rooftop Energy',
    date_of_commissioning: '04-12-2025',
    service_period_from: '01-07-2026',
    service_period_to: '30-09-2026',
    date_of_report: '05-10-2026',
    consumer_name: 'Kaveri Public School, Sundarvel Education Trust',
    consumer_no: '27010098123',
    consumer_address: siteIn('Sundarvel', 2, 'hall').address,
    system_capacity: '25',
    rating: '25',
    dust_cleaning_spv_panel: 'Washed on 5 October; the row beside the kitchen chimney was black with soot',
    interconnection_of_module: 'One loose connector on string 2 replaced',
    fuse_of_distribution_box: 'In order',
    problems_faced: 'Inverter was off on two afternoons',
    diagnosis_details: 'Grid voltage above the limit; the distribution company has been told',
    system_satisfaction: false,
    satisfaction_no_reason: 'Tap of the transformer to be lowered by one step',
    last_quarter_reading: '30-06-2026',
    present_quarter_reading: '30-09-2026',
    meter_last_quarter: '18240',
    meter_present_quarter: '26915',
    meter_difference: '8675',
    inverter_last_quarter: '18402',
    inverter_present_quarter: '27150',
    name_consumer: 'Lata Verghis',
    name_technician: 'Arjun Deshmane',
    date: '05-10-2026',
    consumer_signature: '/pages/pictures/signature-consumer.png',
    technician_signature: '/pages/pictures/signature-technician.png',
    rubber_stamp: '/pages/pictures/stamp.png',
  },
]);

const makes = ['Sonnara', 'Helion Indica', 'Tejomay PV', 'Ushalok Solar Cells and Modules', 'Nabhaswat'].map(
  (name, index) => ({ id: index + 1, name }),
);

/** The reports on water pumps of farms. */
const kusum = table<Report>('kusumReports', () => [
  {
    project_id: '4714',
    supplied_by: 'Sunvale Rooftop Energy',
    date_of_installation: '11-03-2026',
    date_of_inspection: '02-10-2026',
    serving_period_from: '01-07-2026',
    serving_period_to: '30-09-2026',
    loan_number: 'KB/2026/00718',
    beneficiary_name: 'Ganpat Deolikar',
    beneficiary_address: siteIn('Kesarkhed', 3, 'farm').address,
    beneficiary_mobile_no: '9000000141',
    beneficiary_application_no: '60420117',
    module_serial_number: 'HI540-26B-004471',
    module_make_id: 3,
    module_capacity: '540',
    ac_submersible_pump_make: 'Neerdhani',
    ac_submersible_pump_serial_number: 'ND75-10233',
    correct_inclination_orientation: true,
    cleaning_of_dust: false,
    interconnection_of_modules: true,
    fuse_of_charge_controller: true,
    difficulties_in_operation: 'Less water in the afternoon',
    diagnosis_details: 'Modules cleaned; the farmer was shown how to wash them each fortnight',
    date_on_which_system_was_last_attended: '02-10-2026',
    remarks: '',
    beneficiary_signature: '/pages/pictures/signature-consumer.png',
  },
]);

const reportOf = (reports: typeof geda, { fields, db }: Ask) =>
  reports.of(db).find(({ project_id }) => project_id === fields.project_id);

function stored(reports: typeof geda, ask: Ask) {
  const result = reportOf(reports, ask);
  return result ? ok({ result: withOrigin(result, ask.origin) }) : refused('There is no report for this project yet.');
}

/** Keeps what was sent. A file that doesn't come along stays as it is. */
function save(reports: typeof geda, ask: Ask, answers: string[], changes: Record<string, unknown>) {
  const known = reportOf(reports, ask);
  const yesOrNo = Object.fromEntries(answers.map(name => [name, ask.fields[name] === 'true']));
  const report: Report = { ...known, ...ask.fields, ...yesOrNo, ...changes, project_id: ask.fields.project_id! };
  if (known) Object.assign(known, report);
  else reports.of(ask.db).push(report);
  return ok({ msg: 'Report saved.' });
}

/** The signature that was sent under this name, if there is one. */
const signature = ({ files }: Ask, name: string) => files(name).map(({ url }) => [name, url]);

export const inspectionAnswers: Answers = {
  getGedaData: ask => stored(geda, ask),
  saveGedaData: ask => {
    const stamps = [reportOf(geda, ask)?.rubber_stamp ?? [], ask.files('rubber_stamp').map(({ url }) => url)].flat();
    const signatures = Object.fromEntries([
      ...signature(ask, 'consumer_signature'),
      ...signature(ask, 'technician_signature'),
    ]);
    return save(geda, ask, ['system_satisfaction'], { ...signatures, rubber_stamp: stamps });
  },

  getKusumData: ask => stored(kusum, ask),
  makelistBrevsolarFormTab2Details: () => ok({ data: makes }),
  saveKusumData: ask =>
    save(
      kusum,
      ask,
      [
        'correct_inclination_orientation',
        'cleaning_of_dust',
        'interconnection_of_modules',
        'fuse_of_charge_controller',
      ],
      {
        module_make_id: ask.fields.module_make,
        ...Object.fromEntries(signature(ask, 'beneficiary_signature')),
      },
    ),
  downloadBrevsolarPDFTab2: ({ fields }) => pdf(`PM-KUSUM-B report of project ${fields.project_id}`),
};
