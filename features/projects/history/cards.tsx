import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { push } from '#/core/navigation/navigation';
import { useRights } from '#/core/session/useRights';
import type { Permissions } from '#/core/store/records';
import { asText } from '#/core/values/conversions';
import { deleteTicket } from '#/domain/tickets/deleteTicket';
import { Chip } from '#/ui/controls/Chip';
import { Icon } from '#/ui/controls/Icon';
import { IconButton } from '#/ui/controls/IconButton';
import { RowMenu } from '#/ui/controls/RowMenu';
import { DetailRows } from '#/ui/page/DetailRow';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { dispatchDetails } from './details';
import { Entry } from './Entry';
import type { Complaint, Details, ProposalVersion } from './record';

/** A version of the proposal. Its icons are pale: versions are opened and deleted on the proposal's own screen. */
export const VersionRow = ({ version: { version, date } }: { version: ProposalVersion }) => (
  <View style={styles.version}>
    <Text style={CommonStyles.regularBold}>version {version}</Text>
    <Text style={[CommonStyles.regular, styles.wide]}>Date: {date}</Text>
    <Icon name="download" color={colors.grey} />
    <Icon name="trash-can-outline" color={colors.grey} />
  </View>
);

const ALWAYS_SHOWN = 3;

export function DispatchCard({ material }: { material: Details }) {
  const [expanded, setExpanded] = useState(false);
  const lines = expanded ? dispatchDetails : dispatchDetails.slice(0, ALWAYS_SHOWN);
  return (
    <Entry>
      <DetailRows rows={lines.map(([label, field]) => [label, material[field]])} />
      <IconButton
        icon={expanded ? 'chevron-up' : 'chevron-down'}
        label={`${expanded ? 'Less' : 'More'} about ${asText(material.category) || 'this material'}`}
        onPress={() => setExpanded(!expanded)}
        style={styles.arrow}
      />
    </Entry>
  );
}

const complaintColors: Record<string, string | undefined> = { Open: colors.colorGreen, Close: colors.colorRed };

type ComplaintProps = { complaint: Complaint; permissions?: Permissions; onChanged: () => void };

export function ComplaintCard({ complaint, permissions, onChanged }: ComplaintProps) {
  const { canWrite, canDelete } = useRights(permissions);
  const { ticket_id, project_id, ticket_no, subject, status } = complaint;

  async function remove() {
    if (await deleteTicket(ticket_id)) onChanged();
  }

  const menu = [
    canWrite && { text: 'Assign Complain', onPress: () => push('AssignComplaint', { project_id, ticket_id }) },
    canDelete && { text: 'Delete Complain', danger: true, onPress: remove },
  ];
  return (
    <Entry
      title={complaint.project_name}
      corner={
        <>
          {status ? <Chip text={status} color={complaintColors[status] ?? colors.lightGrey} /> : null}
          {menu.some(Boolean) && <RowMenu of={ticket_no ?? 'the complaint'} items={menu} />}
        </>
      }
    >
      <Pressable
        accessibilityRole="button"
        onPress={() =>
          push('HelpDeskComment', { ticketId: ticket_id, project_id, subject: subject ?? undefined, permissions })
        }
        style={styles.ticket}
      >
        <View style={styles.wide}>
          {[ticket_no, subject, complaint.assigned_to, complaint.created_date].filter(Boolean).map((text, index) => (
            <Text key={index} style={CommonStyles.regular}>
              {text}
            </Text>
          ))}
        </View>
        <Text style={[CommonStyles.regular, styles.quiet]}>{project_id}</Text>
      </Pressable>
    </Entry>
  );
}

const styles = StyleSheet.create({
  version: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 36 },
  wide: { flex: 1 },
  quiet: { color: colors.textGray },
  arrow: { marginTop: -12, marginBottom: -14 },
  ticket: { flexDirection: 'row', gap: 8 },
});
