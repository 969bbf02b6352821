/*
 * Drives the lead form through the whole app, from opening the screen to the fields and files that
 * reach the addLead call. The cases cover a new lead, one that starts from an enquiry and a stored
 * one, each also under failing lists or look-ups where that changes the outcome. Most steps follow
 * the order a user needs, since several fields appear only after an earlier pick.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { settings } from '#/core/config/settings';
import type { ScreenParams } from '#/core/navigation/screens';
import { lineOf, siteIn } from '#/sandbox/services/geo/addresses';
import { filesIn, fillSlots } from '#/testing/fileSlots';
import { finger } from '#/testing/finger';
import { openApp } from '#/testing/openApp';

/**
 * CompanyDetailsScreen lies under the form so that closing it has a screen to return to. The
 * options are spread last and can therefore override the user or the stack.
 */
const open = (params: ScreenParams['LeadFormScreen'], options?: Parameters<typeof openApp>[0]) =>
  openApp({ as: 'pro', at: { stack: ['CompanyDetailsScreen', ['LeadFormScreen', params]] }, ...options });

/**
 * Presses Submit and hands back the fields of the first addLead call, so it suits tests that send
 * once and expect the checks to pass.
 */
async function submit(app: Awaited<ReturnType<typeof open>>) {
  await app.press('Submit');
  return (await app.sent('addLead'))[0]!;
}

/**
 * The ids are numbers here, while the payload carries texts: 3002 goes out as '3002'. There is no
 * taluka among these facts, which is why taluka_id is expected to be empty.
 */
const myleads = {
  projectName: 'Shreeji Dairy',
  address: 'Station Road',
  contactNo: 9000000777,
  stateId: 4,
  stateName: 'Gujarat',
  districtId: 402,
  categoryId: 3002,
  areaType: 2001,
};

test('a new lead goes out with its place, its choices and its files', async () => {
  const site = siteIn('Ratankosh', 5);
  const app = await open(undefined);
  await app.type('Name of the Client', 'Desai & Co.');
  await app.type('Mobile Number', '9000000777');
  await app.press('Pick the address on the map');
  await finger.moveMap({ ...site, latitudeDelta: 0.005, longitudeDelta: 0.005 });
  // The address line must be on screen before it is confirmed, as that same line is expected later
  // as location.
  await app.sees(lineOf(site));
  await app.press('Confirm Location');
  // The order matters: District is drawn only once a state is picked, and Taluka only once a
  // district is.
  await app.choose('State', 'Gujarat');
  await app.choose('District', 'Ratankosh');
  await app.choose('Taluka', 'Nilasar');

  await app.press('Technical Details');
  await app.press('ft²');
  await app.type('Average Monthly Bill', '3100');
  await app.type('Average Energy Consumption', '420');
  await app.type('Contract Load', '7');
  // More than one question offers Yes, so the loan is found by its position; a yes-or-no question
  // added above it would shift the index. This answer must come before the files, because the loan
  // slots are drawn only while it is Yes.
  await act(async () => void fireEvent.press(screen.getAllByRole('radio', { name: 'Yes' })[1]!)); // the loan
  const papers = await fillSlots(app, {
    'self_attested_aadhaar.jpg': 'Aadhar Card of Applicant',
    'self_attested_pan.jpg': 'PAN Card of Applicant',
    'electricity_bill.pdf': 'Electricity Bill of Applicant',
    'dpr_doc.pdf': 'Project Proposal or Quotation of Solar EPC',
  });
  await app.press('Lead Information');
  // No branch is picked yet, so there is no list of dealers to offer.
  expect(app.offers('Dealer')).toBe(false);
  await app.choose('Branch', 'Sundarvel (Head Office)');
  await app.choose('Dealer', 'Mehta and Sons');
  // A reason is typed under one status and the status is then changed, to prove that the hidden
  // text does not go out: status_archived is expected to be empty.
  await app.choose('Status', 'Lead Lost');
  await app.type('Reason', 'Too dear');
  await app.choose('Status', 'In Progress');
  await app.attach('Add Recent Bills', 'march.pdf');

  // Comparing entries instead of objects also checks the order of the fields, which toEqual
  // ignores on plain objects. The name shows the filtering of text: Desai & Co. loses its
  // ampersand and full stop but keeps both spaces around the gap.
  expect(Object.entries(await submit(app))).toEqual(
    Object.entries({
      category_id: '3001',
      project_name: 'Desai  Co',
      location: lineOf(site),
      latitude: String(site.latitude),
      longitude: String(site.longitude),
      avg_monthly_bill: '3100',
      avg_energy_consum: '420',
      contract_load: '7',
      source_lead: '4',
      lead_cold_calling: '',
      lead_reference: '',
      lead_other: '',
      status: 'in_progress',
      status_archived: '',
      area: '',
      area_type: '2002',
      new_notes: '',
      userlat: '22.786266',
      userlong: '71.8847836',
      contact_no: '9000000777',
      email: '',
      branch_id: '1',
      mobile_no: '',
      dealer_id: '12',
      project_type_id: '14001',
      comman_meter: '0',
      network: '2',
      capacity_kw: '',
      loan_required: '1',
      is_enhancement: '0',
      existing_capacity: '',
      city: 'Ratankosh',
      state: 'Gujarat',
      state_short_name: 'GJ',
      country: 'India',
      postal_code: site.pincode,
      state_id: '4',
      district_id: '402',
      taluka_id: '4022',
    }),
  );
  // The loan papers go before the bills, and the first bill of a lead without stored ones gets
  // index 0.
  expect(filesIn(app.calls('addLead')[0]!)).toEqual([...papers, 'leads_image[0]: march.pdf']);
  await waitFor(() => expect(app.screens()).toEqual(['CompanyDetailsScreen']));
});

// The source Reference is picked to bring in a further required text, which is the fourth of the
// required messages counted below.
test('every check speaks at once, and nothing is sent', async () => {
  const app = await open(undefined);
  await app.type('Whatsapp Number', '900');
  await app.type('Email', 'desai@mail');
  await app.press('Lead Information');
  await app.choose('Source', 'Reference');
  await app.press('Submit');
  await app.sees('Enter Valid Email');
  // One message is for the short Whatsapp Number, the other for the Mobile Number that was left
  // untouched.
  expect(screen.getAllByText('Enter Valid Phone Number')).toHaveLength(2);
  expect(screen.getAllByText('This Feild is Required')).toHaveLength(4); // name, address, state and source
  expect(app.calls('addLead')).toEqual([]);
});

test('lists that come late fill what is unset, and clear nothing that was typed or handed over', async () => {
  // The lists fail at first, so the form opens with the enquiry's facts alone and has to take its
  // defaults later.
  const app = await open({ isFromEnquiry: 1, inquiry_id: 905, myleads }, { answers: { leadsdropdown: 'fail' } });
  await app.type('Lead Notes', 'Call first');
  app.answer('leadsdropdown');
  await app.press('Try again');
  // Waiting for the default status proves that the late reply has reached the form before it is
  // submitted.
  await app.holds('Status', 'Still a Lead');
  const sent = await submit(app);
  // The category 3002 and the area type 2001 come from the enquiry and must survive the defaults,
  // while source_lead was unset and is filled with 4.
  expect(sent).toMatchObject({
    project_name: 'Shreeji Dairy',
    category_id: '3002',
    source_lead: '4',
    new_notes: 'Call first',
    area_type: '2001',
    latitude: '0',
    state: 'Gujarat',
    district_id: '402',
    taluka_id: '',
  });
  // The two enquiry fields close the payload; no id follows them, since no stored lead was opened.
  expect(Object.entries(sent).slice(-2)).toEqual([
    ['inquiry_id', '905'],
    ['is_proceed', '1'],
  ]);
});

test('a stored lead keeps its place and its files, and a new bill follows the stored one', async () => {
  const app = await open({ leadid: '401' });
  await app.type('Mobile Number', '9000000777');
  await app.sees('The water tank shades the north corner.');
  await app.press('State');
  // The state of this lead is locked, so pressing it opens no list with Assam in it. District is
  // absent because nothing was picked in this session, yet its stored id is still sent.
  expect(['Assam', 'District'].filter(app.offers)).toEqual([]);
  await app.press('Lead Information');
  await app.holds('Dealer', 'Mehta and Sons');
  await app.attach('Add Recent Bills', 'april.pdf');
  expect(await submit(app)).toMatchObject({
    state_id: '4',
    district_id: '401',
    taluka_id: '4011',
    loan_required: '1',
    id: '401',
  });
  // The stored bill holds index 0 and is not uploaded again, so the new one is sent alone under
  // index 1.
  expect(Object.keys(app.calls('addLead')[0]!.files)).toEqual(['leads_image[1]']);
});

test('a stored lead is saved with the chosen unit and its own choices although the lists failed', async () => {
  const app = await open({ leadid: '401' }, { answers: { leadsdropdown: 'fail' } });
  // This section opens by itself only when the lists arrive; here they failed, so it has to be
  // opened by hand.
  await app.press('Customer Information');
  await app.type('Mobile Number', '9000000777');
  await app.press('Technical Details');
  await app.press('m²');
  expect(await submit(app)).toMatchObject({ area_type: '2001', branch_id: '1', dealer_id: '12', category_id: '3001' });
});

test.each([
  ['410', 'This lead is not qualified.'],
  ['999', 'Lead not found.'],
])('the lead %s cannot be saved: %s', async (leadid, told) => {
  const app = await open({ leadid });
  await app.sees(told);
  expect(app.offers('Submit')).toBe(false);
});

// The stored lead already has its loan answer on Yes, which leaves the user's flag as the one
// thing that varies.
test.each([0, 1])('the loan documents are offered by the flag of the user: %d', async allowed => {
  const app = await open({ leadid: '401' }, { record: { is_allow_solar_loan_document: allowed } });
  await app.press('Technical Details');
  expect(app.offers('PAN Card of Applicant')).toBe(allowed === 1);
});

test('a failed look-up of the districts says so; a build without the service asks nobody', async () => {
  const app = await open(undefined);
  const usual = globalThis.fetch;
  const lookUp = jest.fn().mockRejectedValue(new TypeError('Network request failed'));
  // Only the place look-ups are made to fail; other requests still go through the usual fetch, so
  // the form and its states load normally.
  globalThis.fetch = (url, init) => (String(url).includes('/api/place/') ? lookUp() : usual(url, init));
  await app.choose('State', 'Gujarat');
  await app.sees('Try again');

  // mockClear forgets the counted calls but keeps the rejection, so the later count covers the
  // second attempt alone.
  lookUp.mockClear();
  const address = jest.replaceProperty(settings, 'PLACE_LOOKUP_URL', '');
  await app.press('Try again');
  await app.seesNot('Try again');
  expect(lookUp).not.toHaveBeenCalled();
  // The settings object is shared within this test file, so the replaced value has to be put back.
  address.restore();
});
