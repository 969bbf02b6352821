import { categories } from '../../data/kinds';
import { projectOrLead } from '../../data/leads';
import { addProject, nextSerial, type Project } from '../../data/projects';
import { generationOf, monthlyAverage, subsidyFor } from '../../data/service/sunshine';
import { type Answers, type Ask, type JsonAnswer, ok, refused } from '../../engine/answers';
import { byId, type Db, table } from '../../engine/table';

/** What was entered, and the capacity last asked for in place of the recommended one. */
type Estimate = { id: number; inputs: Ask['fields']; capacity?: number };

const estimates = table<Estimate>('estimates', () => []);

const ofProject = ({ id, name, contact, site, category, capacity }: Project): Estimate => ({
  id,
  capacity,
  inputs: {
    proj_name: name,
    c_type: String(category.id),
    customer_name: contact.name,
    customer_mobile: contact.mobile ?? '',
    roof_area: String(Math.ceil(capacity * 2) * 100),
    area_type: '2002',
    energy_con: String(Math.round(capacity * 145)),
    bill: String(Math.round(capacity * 145) * 7),
    backup_type: '0',
    hours: '0',
    address: site.address,
    lat: String(site.latitude),
    lon: String(site.longitude),
    city: site.city,
    state: site.state,
    state_short_name: 'GJ',
    pincode: String(site.pincode),
    country: 'India',
  },
});

function estimateOf(db: Db, id: unknown) {
  const project = projectOrLead(db, id);
  if (project && !byId(estimates.of(db), id)) estimates.of(db).push(ofProject(project));
  return byId(estimates.of(db), id);
}

const onEstimate = (answer: (estimate: Estimate, ask: Ask) => JsonAnswer) => (ask: Ask) => {
  const estimate = estimateOf(ask.db, ask.fields.proj_id);
  return estimate ? answer(estimate, ask) : refused('Project not found.');
};

const tenths = (number: number) => Math.round(number * 10) / 10;
const SQUARE_FEET_A_KW = 100;

/** The plant covers the consumption as far as the roof has room; a unit saves what a unit costs on the bill. */
function recordOf({ id, inputs, capacity: asked }: Estimate) {
  const { address, lat, lon, city, state, state_short_name, pincode, country, landmark, userlat, userlong } = inputs;
  const consumption = Number(inputs.energy_con);
  const squareFeet = Number(inputs.roof_area) * (inputs.area_type === '2001' ? 10.764 : 1);
  const highcapacity = Math.max(1, tenths(squareFeet / SQUARE_FEET_A_KW));
  const needed = tenths(consumption / monthlyAverage(generationOf(1, Number(lat))));
  const capacity = asked ?? Math.max(1, Math.min(needed, highcapacity));
  const months = generationOf(capacity, Number(lat));
  const generated = monthlyAverage(months);
  const tariff = Math.min(12, Math.max(3, Number(inputs.bill) / consumption));
  const saving = Math.round(Math.min(generated, consumption) * tariff + Math.max(0, generated - consumption) * 2.25);
  const cost = Math.round(capacity * (capacity <= 10 ? 58_000 : 46_000));
  const subsidy = inputs.c_type === '3001' ? subsidyFor(capacity) : 0;
  const balances = Array.from({ length: 26 }, (_, year) => ({
    x: new Date().getFullYear() + year,
    y: Math.round((12 * saving * (1.02 ** year - 1)) / 0.02 - cost + subsidy),
  }));
  return {
    proj_id: id,
    capacity,
    highcapacity,
    est_cost: cost,
    avg_gen: generated,
    payback: tenths((cost - subsidy) / (12 * saving)),
    saving_month: saving,
    est_cost_subsidy: subsidy,
    cost_system_after_subsidy: cost - subsidy,
    solar_ratio: Math.round((generated / consumption) * 100),
    paybackChart: JSON.stringify(balances).replaceAll('"', "'"),
    monthArr_FE: months,
    address,
    lat,
    lon,
    city,
    state,
    state_short_name,
    pincode,
    country,
    landmark: landmark || null,
    userlat: userlat || null,
    userlong: userlong || null,
  };
}

/** The estimate of someone who is signed in becomes a project in their list. */
function projectFor(inputs: Ask['fields'], { db, account }: Ask) {
  if (!account) return { id: nextSerial(db) };
  const { is_installer_rewamp: isStaff, cus_id, name, mobile, email } = account.record;
  const project = addProject(db, {
    name: inputs.proj_name ?? '',
    customerId: isStaff ? null : Number(cus_id),
    contact: isStaff
      ? { name: inputs.customer_name ?? '', mobile: inputs.customer_mobile || null, email: null }
      : { name: name ?? '', mobile: mobile ?? null, email: email ?? null },
    category: byId([...categories], inputs.c_type) ?? categories[0],
    capacity: recordOf({ id: 0, inputs }).capacity,
  });
  const { address = '', city = '', state = '', pincode = '', lat, lon } = inputs;
  Object.assign(project.site, { address, city, state, pincode, latitude: Number(lat), longitude: Number(lon) });
  return project;
}

export const calculatorAnswers: Answers = {
  getProjectEstimation: ask => {
    const { fields, db } = ask;
    const { proj_id, ...inputs } = fields;
    if (!Number(inputs.roof_area) || !Number(inputs.energy_con))
      return refused('The rooftop area and the consumption must be more than zero.');
    const known = proj_id ? estimateOf(db, proj_id) : undefined;
    const estimate = known
      ? Object.assign(known, { inputs, capacity: undefined })
      : { id: projectFor(inputs, ask).id, inputs };
    if (!known) estimates.of(db).push(estimate);
    return ok({ result: recordOf(estimate) });
  },

  getProjectEstimationById: onEstimate(estimate => ok({ result: recordOf(estimate) })),

  getestimationbycapacity: onEstimate((estimate, { fields }) => {
    if (!(Number(fields.user_capacity) >= 0.1)) return refused('Please enter a valid capacity.');
    estimate.capacity = Number(fields.user_capacity);
    return ok({ result: recordOf(estimate) });
  }),

  edit_project_estimation: onEstimate(({ inputs }) => {
    const codes = ['c_type', 'area_type', 'backup_type'].map(name => [name, Number(inputs[name])]);
    return ok({ result: { ...inputs, ...Object.fromEntries(codes) } });
  }),

  assumptions: onEstimate(estimate => {
    const cost = recordOf(estimate).est_cost;
    return ok({
      result: {
        om_cost: Math.round(cost * 0.01),
        escalation_om: 5,
        debt: Math.round(cost * 0.7),
        interest_rate: 10.5,
        insurance_cost: Math.round(cost * 0.0035),
        rate_of_desp_10: 5.83,
        rate_of_desp_15: 1.54,
        rate_of_acc_desp: 40,
      },
    });
  }),
};
