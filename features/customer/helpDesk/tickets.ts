/*
 * Holds what the help desk screens agree on about tickets: the server's record shapes, the status
 * numbers, the filter choices, the chip for a status and the rule for closing. The screens pass
 * server values in and get back plain data to show or a yes or no.
 */
import { isOn, isOne } from '#/core/api/flags';
import type { ServerList } from '#/core/api/listOf';
import { t } from '#/core/i18n/translate';
import { isPro } from '#/core/session/isPro';
import type { LoginRecord } from '#/core/store/records';
import type { Id } from '#/core/values/Id';
import { choicesFrom } from '#/ui/choices/choices';
import { colors } from '#/ui/theme/colors';

export type HelpDeskTicket = {
  ticket_id: number;
  ticket_no: string | null;
  project_id: Id;
  project_name: string | null;
  subject: string | null;
  /**
   * Compared with TicketStatus, but other numbers are possible, so it is typed as a plain number.
   */
  status: number;
  resolved_by: string | null;
  created_date: string | null;
  customer_mobile?: string | null;
  latitude?: string | number | null;
  longitude?: string | number | null;
  /** 1: closed without the customer's PIN. */
  directClose: number;
  /** 1: may be closed while it awaits approval. */
  closeticketflag: number;
};

export type TicketSubject = { id: Id; subject: string };

export const subjectChoices = (subjects: ServerList<TicketSubject>) => choicesFrom(subjects, 'id', 'subject');

/**
 * Closed is 0 and therefore falsy: compare with === or ??, not by truthiness. The 3 for "All"
 * below is a filter value and has no status here.
 */
export const TicketStatus = { closed: 0, open: 1, approvalPending: 2 } as const;

/** What the list can be narrowed to: every ticket, or those of one status. */
export const TicketListBy = [
  { id: 3, text: 'All' },
  { id: TicketStatus.open, text: t('open') },
  { id: TicketStatus.closed, text: t('closed') },
  { id: TicketStatus.approvalPending, text: t('approvalPending') },
];

/**
 * Whatever is neither closed nor open is shown as pending: 2, but also an unknown 7.
 */
export function chipOf(status: number) {
  if (status === TicketStatus.closed) return { text: 'CLOSED', color: colors.colorGreen };
  if (status === TicketStatus.open) return { text: 'OPEN', color: colors.colorRed };
  return { text: 'PENDING', color: colors.lightGrey };
}

/** Only staff with the right to edit services close a ticket. */
export function mayClose(user: LoginRecord | null, ticket: { status?: number; closeTicketFlag?: number }) {
  const { status, closeTicketFlag } = ticket;
  // Status 1 is enough by itself; status 2 also needs the flag. So 2 with flag 0 gives false, as
  // does a closed ticket whatever its flag.
  const isClosable =
    status === TicketStatus.open || (status === TicketStatus.approvalPending && isOne(closeTicketFlag));
  return isClosable && isPro(user) && isOn(user?.MobileDashboardModulePermission?.Permission?.service?.CANEDIT);
}
