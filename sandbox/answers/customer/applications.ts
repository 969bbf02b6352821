import { formatDay, parseDay } from '#/core/values/dates';
import { branches } from '../../data/branches';
import { coworkers } from '../../data/coworkers';
import { dayAgo } from '../../data/days';
import { sampleFile } from '../../data/files';
import { categories, projectTypes, schemes } from '../../data/kinds';
import { discoms } from '../../data/places';
import { hasReached, type Project, projectsOf } from '../../data/projects';
import { schemeOf } from '../../data/prospects';
import { installers } from '../../data/service/installers';
import { nationalBlocks, portalBlocks } from '../../data/staff/statistics';
import { type Answers, type Ask, numbered, ok, page, refused, withText } from '../../engine/answers';
import { byId } from '../../engine/table';
import { fits } from '../narrowing';

// Under the ids that the dashboard's tiles have.
const inWords = (block: string) => block.replace(/(?<=.)(?=[A-Z][a-z])/g, ' ');
const stateStatuses = numbered('Application Submitted', ...portalBlocks.map(inWords));
const nationalStatuses = nationalBlocks.map((block, index) => ({ id: index + 2, text: inWords(block) }));

/** Every project has applied, by turns in the state's portal and in the national one. */
export function applicationOf(project: Project) {
  const place = Math.abs(project.id - 4711);
  const portal = 1 + (place % 2);
  const statuses = portal === 1 ? stateStatuses : nationalStatuses;
  const status = statuses[Math.floor(place / 2) % statuses.length]!;
  return { ...project, key: `app-${project.id}`, portal, status, schemeId: schemeOf(project).id };
}

type Application = ReturnType<typeof applicationOf>;

const applicationsOf = ({ db, account }: Ask) => projectsOf(db, account).map(applicationOf);
const discomOf = ({ site }: Application) => byId(discoms, site.discomId)?.name ?? '';

function isWanted(application: Application, fields: Ask['fields']) {
  const { portal, status, created, consumerNumber } = application;
  const facts = {
    created_by: application.createdBy,
    branch_id: application.branchId,
    scheme_id: application.schemeId,
    customer_type: application.category.id,
    para_project_type_id: application.projectTypeId,
    portal,
    [portal === 1 ? 'status' : 'np_status']: status.id,
  };
  const day = parseDay(formatDay(created))!;
  return (
    Object.entries(facts).every(([field, fact]) => fits(fields[field], fact)) &&
    (consumerNumber ?? '').includes(fields.consumer_no?.trim() ?? '') &&
    day >= (parseDay(fields.from_date ?? '') ?? day) &&
    day <= (parseDay(fields.to_date ?? '') ?? day)
  );
}

function rowOf(application: Application) {
  const { key, id, contact, status, created, capacity, consumerNumber } = application;
  return {
    app_id_encode: key,
    name: contact.name,
    discom_application_status: consumerNumber ? status.text : '',
    created: formatDay(created),
    pv_capacity: consumerNumber ? String(capacity) : '-',
    discom_application_no: consumerNumber ? `RT/${id + 52_000}` : '',
    consumer_no: consumerNumber,
    installer_name: installers[0]!.name,
    discom_name: discomOf(application),
  };
}

function detailsOf(application: Application) {
  const { id, contact, site, capacity, consumerNumber, category, status } = application;
  const [first, last] = contact.name.split(' ');
  const isPaid = hasReached(application, 'Work Order');
  const uploaded = (...file: Parameters<typeof sampleFile>) => (isPaid ? sampleFile(...file) : '');
  return {
    applyOnlinesData: {
      pv_capacity: String(capacity),
      installer: { installer_name: installers[0]!.name },
      name_of_consumer_applicant: first,
      last_name: last,
      third_name: null,
      mobile: contact.mobile,
      email: contact.email,
      address1: site.address,
      city: site.city,
      state: site.state,
      pincode: site.pincode,
      comunication_address: '',
      discom_name: discomOf(application),
      consumer_no: consumerNumber,
      sanction_load_contract_demand: String(Math.ceil(capacity)),
      category: category.name,
      adhar_no_or_pan_card_no: `XXXX XXXX ${id}`,
      house_tax_holding_no: `HT-${id - 4000}`,
      application_status: status.text,
      payment_date: dayAgo(isPaid ? 20 : -10),
      payment_status: isPaid ? '1' : '0',
      bank_ac_no: `00000000${id}`,
      ac_holder_name: contact.name,
      bank_name: 'Sundarvel Co-operative Bank',
      ifsc_code: 'SUND0000012',
      total_fee: isPaid ? '2500.00' : '',
      profile_image: '',
      attach_photo_scan_of_aadhar: uploaded('card', 'Aadhar.jpg'),
      attach_pan_card_scan: '',
      attach_recent_bill: uploaded('pdf', 'Bill.PDF'),
      attach_latest_receipt: '',
      file_board: '',
      file_company_incorporation: '',
      obc_sc_st_file: '',
    },
    applyOnlinesDataDocList: [
      { title: 'Site Photo', file_name: uploaded('roof', 'Site.jpg') },
      { title: 'Self Certification', file_name: '' },
    ],
  };
}

export const applicationAnswers: Answers = {
  applyOnlineListapi: ask => {
    const rows = applicationsOf(ask).filter(application => isWanted(application, ask.fields));
    const total_application_count = `Total Applications: ${rows.length}`;
    return ok({ ...page(rows.map(rowOf), ask.fields.page), total_application_count });
  },

  applicationListDropdown: ({ account }) => {
    const forStaff = Number(Boolean(account?.record.is_installer_rewamp));
    return ok({
      result: {
        portalList: numbered('Duzured Ovidez', 'National Portal'),
        application_status: stateStatuses,
        np_application_status: nationalStatuses,
        branchlist: withText(branches),
        coworkerlist: withText(coworkers),
        projectType: withText(projectTypes),
        customertype: withText(categories),
        scheme_list: withText(schemes),
        show_branch_dropdown: forStaff,
        show_coworker_dropdown: forStaff,
        show_projectTtype_dropdown: 1,
        show_customertype_dropdown: 1,
        show_scheme_dropdown: 1,
      },
    });
  },

  viewApi: ask => {
    const application = applicationsOf(ask).find(({ key }) => key === ask.fields.application_form_id);
    return application ? ok({ result: detailsOf(application) }) : refused('This application does not exist.');
  },
};
