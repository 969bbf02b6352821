/*
 * Draws one ticket of the list with its status chip and a menu to call, assign, locate or delete.
 * What the menu offers depends on the user's kind and on the permissions handed down by the list.
 * Opening the thread passes on the ticket's closing data and those same permissions, so the next
 * screen can decide without fetching the ticket again. A deletion is reported through onDeleted,
 * which lets the list reload.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { t } from '#/core/i18n/translate';
import { call, showOnMap } from '#/core/navigation/links';
import { push } from '#/core/navigation/navigation';
import { isPro } from '#/core/session/isPro';
import { useRights } from '#/core/session/useRights';
import type { Permissions } from '#/core/store/records';
import { useUser } from '#/core/store/useStore';
import { asText } from '#/core/values/conversions';
import { deleteTicket } from '#/domain/tickets/deleteTicket';
import { Chip } from '#/ui/controls/Chip';
import { RowMenu } from '#/ui/controls/RowMenu';
import { Card } from '#/ui/page/Card';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { chipOf, type HelpDeskTicket } from './tickets';

type Props = { ticket: HelpDeskTicket; permissions?: Permissions; onDeleted: () => void };

/** A ticket in the list. Its title leads to the project, the rest of it to the conversation. */
export function TicketCard({ ticket, permissions, onDeleted }: Props) {
  const { canWrite, canDelete } = useRights(permissions);
  // Assigning takes both: a customer with the write right is not offered it, nor is staff without
  // that right.
  const mayAssign = isPro(useUser()) && canWrite;
  const { ticket_id, ticket_no, project_id, project_name, subject, status, directClose } = ticket;

  // The server's closeticketflag becomes closeTicketFlag here, the spelling mayClose reads. Status
  // and flag must both travel along, or the thread could not tell whether to show its close
  // button.
  const openThread = () =>
    push('HelpDeskComment', {
      ticketId: ticket_id,
      project_id,
      subject: subject ?? undefined,
      directClose,
      status,
      closeTicketFlag: ticket.closeticketflag,
      permissions,
    });
  const openProject = () =>
    push('ProjectDashBoard', { PROJECT_ID: project_id, projectName: asText(project_name), isInquiry: '', isFrom: '' });

  function viewOnMap() {
    // Number turns null and an empty string into 0, and a missing value into NaN, so all of these
    // do nothing. Text such as "22.3" passes. A coordinate of 0 counts as no position.
    if (Number(ticket.latitude) && Number(ticket.longitude)) void showOnMap(ticket);
  }

  async function remove() {
    // A deletion that was declined or refused gives a falsy result, and the list is left alone.
    if (await deleteTicket(ticket_id, { background: true })) onDeleted();
  }

  // An entry the user may not have is false instead of an object, so RowMenu has to accept such
  // gaps.
  const menu = [
    { text: 'Call', onPress: () => call(ticket.customer_mobile, 'No number available') },
    mayAssign && { text: t('assign'), onPress: () => push('AssignComplaint', { project_id, ticket_id }) },
    { text: 'View on Map', onPress: viewOnMap },
    canDelete && { text: t('delete'), danger: true, onPress: remove },
  ];

  // Card and body share openThread, so the space around the text opens the conversation too. The
  // title and the menu keep their own presses.
  return (
    <Card onPress={openThread} holdsButtons style={styles.card}>
      <View style={styles.head}>
        <Pressable accessibilityRole="button" onPress={openProject} style={styles.title}>
          <Text style={CommonStyles.titleBold}>{project_name}</Text>
        </Pressable>
        <Chip {...chipOf(status)} />
        <RowMenu of={ticket_no ?? 'the complaint'} items={menu} />
      </View>
      <Pressable accessibilityRole="button" onPress={openThread} style={styles.body}>
        <View style={styles.lines}>
          <Text style={[CommonStyles.regular, styles.quiet]}>{ticket_no}</Text>
          <Text style={CommonStyles.regularBold}>{subject}</Text>
          {ticket.resolved_by ? <Text style={CommonStyles.regular}>{ticket.resolved_by}</Text> : null}
          <Text style={[CommonStyles.small, styles.quiet]}>{ticket.created_date}</Text>
        </View>
        <Text style={[CommonStyles.regular, styles.quiet]}>{project_id}</Text>
      </Pressable>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { paddingTop: 4 },
  head: { flexDirection: 'row', alignItems: 'center', marginRight: -12 },
  title: { flex: 1, justifyContent: 'center', minHeight: 44, paddingRight: 8 },
  body: { flexDirection: 'row', gap: 12 },
  lines: { flex: 1, gap: 3 },
  quiet: { color: colors.textGray },
});
