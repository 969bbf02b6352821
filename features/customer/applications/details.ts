import { saysOne } from '#/core/api/flags';
import { listOf, type ServerList } from '#/core/api/listOf';
import { asText } from '#/core/values/conversions';

/** An application as its form holds it. Every field but the installer is a text. */
export type ApplyOnlineDetails = { installer?: { installer_name?: string | null } | null; [field: string]: unknown };

export type ApplyOnlineDocument = { title: string | null; file_name: string };

type DetailCard = { title: string; rows: [label: string, value: string][] };

export function cardsOf(details: ApplyOnlineDetails): DetailCard[] {
  const text = (field: string) => asText(details[field]);
  const fee = `₹ ${details.total_fee === '' ? '0.00' : text('total_fee')}`;
  return [
    { title: 'Solar PV Plant Detail', rows: [['PV Capacity', text('pv_capacity') && `${text('pv_capacity')} kW`]] },
    { title: 'Installer/Channel Partner', rows: [['Installer', asText(details.installer?.installer_name)]] },
    {
      title: 'Contact Detail',
      rows: [
        ['Customer Name', ['name_of_consumer_applicant', 'last_name', 'third_name'].map(text).join(' ')],
        ['Mobile Number', text('mobile')],
        ['Email Address', text('email')],
        ['Address', text('address1')],
        ['City', text('city')],
        ['State', text('state')],
        ['Pincode', text('pincode')],
        ['Communication Address', text('comunication_address')],
      ],
    },
    {
      title: 'Bill Details',
      rows: [
        ['Discom Name', text('discom_name')],
        ['Consumer Number', text('consumer_no')],
        ['Sanction Load/ Contract Demand', text('sanction_load_contract_demand')],
        ['Category', text('category')],
        ['Aadhaar No.', text('adhar_no_or_pan_card_no')],
        ['Premises Ownership Details No.', text('house_tax_holding_no')],
      ],
    },
    {
      title: 'Payment Details',
      rows: [
        ['Application Status', text('application_status')],
        ['Payment Due', text('payment_date')],
        ['Payment Status', saysOne(details.payment_status) ? 'PAID' : 'NOT PAID'],
      ],
    },
    {
      title: 'Application Fee and Subsidy Details',
      rows: [
        ['Consumer Bank A/C No.', text('bank_ac_no')],
        ['Name of account holder', text('ac_holder_name')],
        ['Bank Name', text('bank_name')],
        ['IFSC Code', text('ifsc_code')],
        ["Installer's Fee", fee], // the server knows of one fee only
        ['Total Fee', fee],
      ],
    },
  ];
}

const standardDocuments = {
  profile_image: 'Profile Image',
  attach_photo_scan_of_aadhar: 'Aadhar Scan',
  attach_pan_card_scan: 'PAN Card Scan',
  attach_recent_bill: 'Recent Bill',
  attach_latest_receipt: 'Latest Receipt',
  file_board: 'Board File',
  file_company_incorporation: 'Company Incorporation File',
  obc_sc_st_file: 'OBC/SC/ST File',
};

/** The documents that were uploaded: the standard ones, then the others. */
export const documentsOf = (details: ApplyOnlineDetails, others: ServerList<ApplyOnlineDocument>) =>
  [
    ...Object.entries(standardDocuments).map(([field, title]) => ({ title, file_name: asText(details[field]) })),
    ...listOf(others),
  ].filter(({ file_name }) => file_name);
