import { StyleSheet, Text, View } from 'react-native';
import { isOne } from '#/core/api/flags';
import { openFile } from '#/core/files/documents';
import { push } from '#/core/navigation/navigation';
import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { Chip } from '#/ui/controls/Chip';
import { IconButton } from '#/ui/controls/IconButton';
import type { MenuItems } from '#/ui/overlays/PopUpMenu';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { BesideContacts, BuyerCard, onlyCloses } from '../BuyerCard';
import { Footnote } from '../Footnote';
import type { Facts } from '../replies';

export type BackOfficeEnquiry = { id: Id; quot_pdf?: string | null } & Facts<
  'installer_name' | 'status' | 'city_name' | 'invoice_no' | 'email' | 'mobile' | 'created_by_name' | 'modified'
> &
  Facts<(typeof steps)[number]['flag'] | 'is_edit_enquiry_show' | 'is_delete_button' | 'is_lead_lost'>;

const GREY = '#727b7d';

const steps = [
  { flag: 'is_quotation_show', text: 'Generate Quotation', color: '#34c9eb', opens: 'ManageQuotation' },
  { flag: 'is_order_generate', text: 'Generate Order', color: GREY, opens: 'ManagePerformaInvoice' },
  { flag: 'is_pi_show', text: 'Generate PI', color: GREY, opens: 'ManagePerformaInvoice' },
  { flag: 'is_revised_pi_show', text: 'Generate Revised PI', color: GREY, opens: 'ManageRevisedPerformaInvoice' },
] as const;

// A chip needs the number 1, while only the number 0 hides an entry of the menu.
const menuOf = ({ id: enquiryId, ...flags }: BackOfficeEnquiry): MenuItems => [
  flags.is_edit_enquiry_show !== 0 && {
    text: 'Edit',
    onPress: () => push('EnquiryFormWenu', { enquiryIdList: enquiryId }),
  },
  flags.is_delete_button !== 0 && { text: 'Delete', onPress: onlyCloses },
  flags.is_lead_lost !== 0 && { text: 'Lead Lost', onPress: onlyCloses },
  flags.is_revised_pi_show !== 0 && {
    text: 'Manage Revised PI',
    onPress: () => push('ManageRevisedPerformaInvoice', { enquiryId }),
  },
  flags.is_pi_show !== 0 && { text: 'Manage PI', onPress: () => push('ManagePerformaInvoice', { enquiryId }) },
  flags.is_quotation_show !== 0 && { text: 'Quotation', onPress: () => push('ManageQuotation', { enquiryId }) },
  { text: 'Enquiry History', onPress: () => push('EnquiryHistoryWenu', { enquiryId }) },
];

/** An enquiry in the list. A tap opens its history. */
export function EnquiryCard({ row }: { row: BackOfficeEnquiry }) {
  const { id: enquiryId, quot_pdf } = row;
  const quotation = quot_pdf ? (
    <IconButton
      icon="file-pdf-box"
      label="Quotation PDF"
      size={30}
      color={colors.errorText}
      onPress={() => void openFile(quot_pdf)}
    />
  ) : null;
  return (
    <BuyerCard
      name={row.installer_name}
      status={row.status}
      statusColor="#128C7E"
      menu={menuOf(row)}
      onPress={() => push('EnquiryHistoryWenu', { enquiryId })}
    >
      <View style={styles.line}>
        {steps
          .filter(({ flag }) => isOne(row[flag]))
          .map(({ text, color, opens }) => (
            <Chip key={text} text={text} color={color} filled onPress={() => push(opens, { enquiryId })} />
          ))}
      </View>
      <BesideContacts of={row} last={quotation}>
        {row.city_name ? <Text style={CommonStyles.regular}>{row.city_name}</Text> : null}
        <View style={styles.line}>
          <Text style={CommonStyles.regularBold}>EID {enquiryId}</Text>
          <Text style={CommonStyles.regular}>PI No. {row.invoice_no}</Text>
        </View>
      </BesideContacts>
      <Footnote left={`created by - ${asText(row.created_by_name)}`} right={`Modified on - ${asText(row.modified)}`} />
    </BuyerCard>
  );
}

const styles = StyleSheet.create({ line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10 } });
