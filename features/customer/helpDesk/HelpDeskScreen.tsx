/*
 * Lists tickets page by page, either of one project or across projects, with a search, a filter
 * and a button to raise a complaint. The filter lives in the route params: openFilter hands the
 * current choice to the sheet, and the request is built from whatever the params hold. The answers
 * also carry raisecomplain, which together with the write right decides on the button.
 */
import { useLastKnown } from '#/core/api/useLastKnown';
import { usePagedList } from '#/core/api/usePagedList';
import { useSearch } from '#/core/api/useSearch';
import { push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { useRights } from '#/core/session/useRights';
import { asText } from '#/core/values/conversions';
import { FloatingButton } from '#/ui/controls/FloatingButton';
import { PagedList } from '#/ui/lists/PagedList';
import { SearchBarComponent } from '#/ui/lists/SearchBarComponent';
import { FollowUpTopBar } from '#/ui/page/FollowUpTopBar';
import { Screen } from '#/ui/page/Screen';
import { useHeader } from '#/ui/page/useHeader';
import { TicketCard } from './TicketCard';
import { type HelpDeskTicket, TicketStatus } from './tickets';

const keyOf = (ticket: HelpDeskTicket) => ticket.ticket_id;

/** The complaints of one project, or all that the user may see. */
export function HelpDeskScreen({ route }: ScreenProps<'HelpDeskScreen'>) {
  const { isFrom, projectId, permissions, filterIdBottom, selectedSubjectBottomSheet: subject } = route.params ?? {};
  const { canWrite } = useRights(permissions);
  const search = useSearch();
  // The ?? matters in the filter: closed is 0, and || would turn it into open. Without a subject
  // or project the field is left out altogether. Fetching on focus brings in a ticket raised on
  // the screen above.
  const tickets = usePagedList<HelpDeskTicket>(
    'getTickets',
    page => ({
      page,
      filter: String(filterIdBottom ?? TicketStatus.open),
      project_name: search.text,
      ...(subject && { subject: asText(subject.id) }),
      ...(projectId ? { project_id: String(projectId) } : {}),
    }),
    { keyOf, onFocus: true, pullClears: search, refusalMeans: 'empty' },
  );
  const lastWord = useLastKnown(tickets.last); // holds while another list loads
  // Nothing is offered before a first answer. After that just a 0 forbids raising; a missing flag
  // permits it.
  const mayRaise = lastWord !== undefined && lastWord.raisecomplain !== 0;

  // Coming from the menu (isFrom 1) leads to the project list even if a projectId is present.
  function raise() {
    if (projectId && isFrom !== 1) push('RaiseComplaint', { projectId });
    else push('ProjectsListScreen', { isFrom: 'HelpDeskScreen' });
  }

  const openFilter = () => push('HelpDeskBottomSheet', { filterId: filterIdBottom, selectedSubject: subject });
  useHeader({ right: <FollowUpTopBar filterIcon="filter-outline" onFilterPress={openFilter} /> });

  return (
    <Screen scroll={false}>
      <SearchBarComponent {...search.bar} />
      <PagedList
        list={tickets}
        renderItem={ticket => <TicketCard ticket={ticket} permissions={permissions} onDeleted={tickets.reload} />}
      />
      {mayRaise && canWrite && <FloatingButton label="Raise complaint" onPress={raise} />}
    </Screen>
  );
}
