import { byId, type Db, nextId, table } from '../../engine/table';
import { coworkerName, staff } from '../coworkers';
import { dayAgo, dayAndClockTime, daysAgo } from '../days';
import { enquiries, sampleEnquiries } from '../enquiries';
import { followUpCategories, timeSlots } from '../kinds';
import { projectOrLead } from '../leads';
import { sampleProjects } from '../projects';

/** By the id under which the filter and the dashboard know them. */
export const followUpStatusTexts = { 1: 'Open', 2: 'Rescheduled', 3: 'Closed' };

export type FollowUpState = {
  statusId: keyof typeof followUpStatusTexts;
  /** DD-MM-YYYY */
  day: string;
  /** The text of a time slot. */
  slot: string;
  /** The co-worker who brought this state about, and when. */
  by: number;
  at: Date;
};

export type FollowUp = FollowUpState & {
  id: number;
  /** An enquiry, a lead or a project. */
  for: 'E' | 'L' | 'P';
  /** The enquiry's id, or the serial number of the lead or project. */
  ownerId: number;
  contactName: string;
  contactNumber: string | null;
  /** The text of a category. */
  category: string;
  remarks: string | null;
  notifies: boolean;
  createdBy: number;
  /** Its former states, the latest first. */
  before: FollowUpState[];
};

const owners = [4711, 920, 4801, 903, 4712, 4711, 918, 4802, 4716, 903, 4711, 915, 4812];

const remarks = [
  'Ask whether the quotation has been read.',
  'Meet the owner and his brother together; they want to see a running plant of the same size before they decide.',
  null,
  'Remind of the second instalment.',
];

/** Newest first. The project 4711, the lead 4801 and its enquiry 903 have several. */
export const followUps = table<FollowUp>('followUps', () => {
  const known = [...sampleEnquiries(), ...sampleProjects()];
  return Array.from({ length: 24 }, (_, index): FollowUp => {
    const ownerId = owners[index % owners.length]!;
    const kind = ownerId < 1000 ? 'E' : ownerId > 4800 ? 'L' : 'P';
    // The leads came of these enquiries.
    const { contact } = byId(known, kind === 'L' ? ownerId - 4801 + 903 : ownerId)!;
    const statusId = index > 14 ? 3 : index % 4 === 2 ? 2 : 1;
    const by = index % 3 === 1 ? staff.lata : staff.arjun;
    const state = (days: number) => ({
      day: dayAgo(days),
      slot: timeSlots[(index + 1) % timeSlots.length]!.name,
      by,
      at: daysAgo(days + 4, '11:20'),
    });
    return {
      id: 624 - index,
      for: kind,
      ownerId,
      contactName: contact.name,
      contactNumber: contact.mobile?.replace('-', '') ?? null,
      category: followUpCategories[index % followUpCategories.length]!.name,
      remarks: remarks[index % remarks.length]!,
      notifies: index % 2 === 0,
      createdBy: by,
      statusId,
      ...state(index - 3),
      before: statusId === 1 ? [] : [{ statusId: 1, ...state(index) }],
    };
  });
});

/** The follow-ups of any of these enquiries, leads and projects: a lead's own go with those of its enquiry. */
export const followUpsOf = (db: Db, ...ownerIds: unknown[]) =>
  followUps.of(db).filter(({ ownerId }) => ownerIds.map(String).includes(String(ownerId)));

/** The enquiry, lead or project that a follow-up is about. */
export const ownerOf = (db: Db, kind: string | undefined, id: unknown) =>
  kind === 'E' ? byId(enquiries.of(db), id) : projectOrLead(db, id);

/** What a follow-up's record says of the enquiry, lead or project. */
export function ownerRecord(db: Db, kind: string | undefined, id: unknown) {
  const owner = ownerOf(db, kind, id);
  const stage = owner && ('stage' in owner ? owner.stage : 'Enquiry');
  return { SRN: owner?.id ?? null, followup_for: kind, followup_Name: owner?.name ?? null, stage: stage ?? null };
}

/** A follow-up in words, as the lists have it. The project's history calls the day and the slot `schedule_at`. */
export const followUpRecord = (db: Db, followUp: FollowUp) => ({
  id: followUp.id,
  ...ownerRecord(db, followUp.for, followUp.ownerId),
  contact_name: followUp.contactName,
  contact_number: followUp.contactNumber,
  category: followUp.category,
  schedule_date: followUp.day,
  schedule_time_slot: followUp.slot,
  remarks: followUp.remarks,
  is_notify: Number(followUp.notifies),
  status: followUpStatusTexts[followUp.statusId],
  created_by: coworkerName(followUp.createdBy),
  activity_by: coworkerName(followUp.by),
  activity_at: dayAndClockTime(followUp.at),
});

type Planned = Pick<FollowUp, 'for' | 'ownerId' | 'contactName' | 'category' | 'day' | 'slot'> & Partial<FollowUp>;

/** Puts a new, open follow-up at the top of the list. */
export function addFollowUp(db: Db, facts: Planned) {
  const rows = followUps.of(db);
  const by = facts.by ?? staff.arjun;
  const added: FollowUp = {
    id: nextId(rows, 'id'),
    contactNumber: null,
    remarks: null,
    notifies: false,
    statusId: 1,
    createdBy: by,
    at: new Date(),
    before: [],
    ...facts,
    by,
  };
  rows.unshift(added);
  return added;
}
