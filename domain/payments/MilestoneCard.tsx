/*
 * Shows one payment milestone as a card and its receipts in a bottom sheet. The only state is
 * whether the sheet is open; the receipts are read from the milestone at each render, so a changed
 * milestone shows without further steps. The card and its title share one handler, which opens the
 * sheet when there is something to list. Each receipt then gets a card of its own, with a download
 * button and, where there is one, a picture.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { listOf } from '#/core/api/listOf';
import { toast } from '#/core/api/tell';
import { openFile } from '#/core/files/documents';
import { t } from '#/core/i18n/translate';
import { rupees } from '#/core/values/amounts';
import { asText } from '#/core/values/conversions';
import { Chip } from '#/ui/controls/Chip';
import { IconButton } from '#/ui/controls/IconButton';
import { EditButton } from '#/ui/controls/rowButtons';
import { CustomBottomSheet } from '#/ui/overlays/CustomBottomSheet';
import { Card } from '#/ui/page/Card';
import { DetailRow } from '#/ui/page/DetailRow';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { CustomImageComponent } from '#/ui/viewers/CustomImageComponent';
import { milestoneName, type MilestoneReceipt, type PaymentMilestone } from './milestones';

/**
 * Object keys are texts at run time, so the flag goes through `asText` before the lookup, whether
 * it came as a number or as a text.
 */
const statuses: Record<string, { text: string; color: string }> = {
  1: { text: 'COMPLETED', color: colors.colorGreen },
  0: { text: 'PENDING', color: colors.colorRed },
};
/**
 * Taken when the lookup finds no entry, for instance for a flag of 2.
 */
const stillOpen = { text: 'OPEN', color: colors.gray };

/**
 * Leaving out `onEdit` removes the edit button; the receipts can still be opened.
 */
type Props = { milestone: PaymentMilestone; onEdit?: (milestone: PaymentMilestone) => void };

/** A milestone of a payment plan. A tap shows its receipts. */
export function MilestoneCard({ milestone, onEdit }: Props) {
  const { height } = useWindowDimensions();
  const [open, setOpen] = useState(false);
  // Heads both the card and the sheet and names the edit button. For a dropdown id equal to
  // `OWN_NAME` it is the milestone's own text.
  const name = milestoneName(milestone);
  const receipts = listOf(milestone.payment_milestone_detail);
  // With no receipts a toast appears and `open` stays false, so the user doesn't face an empty
  // sheet.
  const showReceipts = () => (receipts.length ? setOpen(true) : toast('No record found'));

  // The sheet is a sibling of the card, not its child, and takes 60 percent of the window: 480 at
  // a height of 800.
  return (
    <>
      <Card onPress={showReceipts} holdsButtons>
        <View style={styles.head}>
          <Text accessibilityRole="button" onPress={showReceipts} style={[CommonStyles.titleBold, styles.title]}>
            {name}
          </Text>
          <Chip {...(statuses[asText(milestone.is_completed)] ?? stillOpen)} />
          {onEdit && <EditButton label={`Edit ${name}`} onPress={() => onEdit(milestone)} />}
        </View>
        <DetailRow label={t('amount')} value={rupees(milestone.amount)} />
        <DetailRow label={t('received')} value={rupees(milestone.receive_amount)} />
        <DetailRow label={t('pending')} value={rupees(milestone.pending_amount)} />
        <DetailRow label={t('dueDate')} value={milestone.due_date} />
      </Card>
      <CustomBottomSheet
        isVisible={open}
        toggleModal={() => setOpen(false)}
        title={name}
        height={height * 0.6}
        crossVisible={false}
      >
        <ScrollView contentContainerStyle={styles.receipts}>
          {receipts.map(receipt => (
            <ReceiptCard key={receipt.id} receipt={receipt} />
          ))}
        </ScrollView>
      </CustomBottomSheet>
    </>
  );
}

function ReceiptCard({ receipt }: { receipt: MilestoneReceipt }) {
  // A tenth of the window's width, so 40 at a width of 400.
  const side = useWindowDimensions().width / 10;
  // The link comes without its ending, so "receipts/12" is opened as "receipts/12.pdf". A missing
  // link has to be passed on as null, since the template would otherwise make "null.pdf" or
  // "undefined.pdf" of it. The picture doesn't depend on the link: a receipt may have either, both
  // or neither.
  const { payment_receipt_link: link, file_name: picture } = receipt;
  return (
    <Card>
      <View style={styles.head}>
        <Text style={[CommonStyles.titleBold, styles.title]}>{receipt.milestone}</Text>
        <IconButton
          icon="download"
          label="Download receipt"
          color={colors.primary}
          onPress={() => void openFile(link ? `${link}.pdf` : null)}
        />
      </View>
      <DetailRow label={t('receivedAmount')} value={rupees(receipt.receive_amount)} />
      <DetailRow label={t('receiptDate')} value={receipt.receipt_date} />
      <DetailRow label={t('paymentMethod')} value={receipt.payment_methodname} />
      <DetailRow label={t('referenceNo')} value={receipt.reference_no} />
      {picture ? (
        <CustomImageComponent
          source={picture}
          fit="cover"
          label="Receipt"
          style={[styles.picture, { width: side, height: side }]}
        />
      ) : null}
    </Card>
  );
}

/**
 * `head` keeps its height of 44 with or without a button, and `title` takes the width that the
 * chip and buttons leave, so a long name wraps instead of pushing them out.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
  title: { flex: 1 },
  receipts: { padding: 16, gap: 12 },
  picture: { marginTop: 8, borderRadius: 6 },
});
