import { formatDay } from '#/core/values/dates';
import { clockTime } from '../../data/days';
import { addLead, leads, offers } from '../../data/leads';
import { type Answers, ok, page, refused } from '../../engine/answers';
import { byId, nextId, remove } from '../../engine/table';
import { fits } from '../narrowing';

const NO_OFFER = 'This lead is not offered any more.';
const PENDING = 4001;
const ACCEPTED = 4002;
const answers: Record<string, string | undefined> = { 4002: 'Lead accepted.', 4003: 'Lead rejected.' };

export const offerAnswers: Answers = {
  getInstallerProjectLead: ({ fields, db }) => {
    const found = offers.of(db).filter(({ status }) => fits(fields.type, status));
    const rows = found.map(({ id, name, capacity, category, site, created, status }) => ({
      id,
      name,
      capacity,
      cus_type: category.name,
      address: site.address,
      proj_date: formatDay(created),
      proj_time: clockTime(created),
      is_accept: Number(status === PENDING || status === 4003),
      is_reject: Number(status === PENDING || status === ACCEPTED),
    }));
    const capacity = found.reduce((sum, offer) => sum + offer.capacity, 0).toFixed(1);
    return ok({
      ...page(rows, fields.page),
      total_lead_and_capacity: `Total: ${found.length} | Capacity: ${capacity} kW`,
    });
  },

  changeInstallerProjectStatus: ({ fields, db }) => {
    const offer = byId(offers.of(db), fields.proj_id);
    const msg = answers[fields.status ?? ''];
    if (!offer) return refused(NO_OFFER);
    if (!msg) return refused('Please accept or reject the lead.');
    offer.status = Number(fields.status);
    const lead = byId(leads.of(db), offer.id);
    if (offer.status !== ACCEPTED) remove(leads.of(db), lead);
    else if (!lead) addLead(db, { ...offer, leadId: nextId(leads.of(db), 'leadId'), status: 'open' });
    return ok({ msg });
  },

  deleteprojects: ({ fields, db }) =>
    remove(offers.of(db), byId(offers.of(db), fields.proj_id)) ? ok({ msg: 'Lead deleted.' }) : refused(NO_OFFER),
};
