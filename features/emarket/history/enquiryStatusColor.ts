import type { Id } from '#/core/values/Id';

const RED = '#d84a38';

const byStatus: Record<Id, string | undefined> = {
  1: '#78E3E7',
  2: '#FCBD4C',
  3: '#57A1F6',
  4: '#7d7d7d',
  5: '#F9893E',
  6: '#128C7E',
  8: '#075E54',
  9: '#008000',
  10: RED,
};

/** The colour of an enquiry's status. Its name comes from the server. */
export const enquiryStatusColor = (statusId: Id | null | undefined) => byStatus[Number(statusId)] ?? RED;
