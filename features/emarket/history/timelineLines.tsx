import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isSet } from '#/core/api/flags';
import { t } from '#/core/i18n/translate';
import { rupees } from '#/core/values/amounts';
import { asText } from '#/core/values/conversions';
import type { Loose } from '#/core/values/Loose';
import { CallButton } from '#/ui/controls/CallButton';
import { Chip } from '#/ui/controls/Chip';
import { Icon } from '#/ui/controls/Icon';
import { DetailRows } from '#/ui/page/DetailRow';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { DownloadButton } from './documents';
import { enquiryStatusColor } from './enquiryStatusColor';
import type { EnquiryTimeline, TimelineDriver, TimelinePayment, TimelinePiLine } from './timeline';

const isNumber = (value: Loose) => /^\s*\d[\d,]*(\.\d+)?\s*$/.test(asText(value));

const Money = ({ amount }: { amount: Loose }) => (
  <Text style={[CommonStyles.regular, styles.green]}>{rupees(amount)}</Text>
);

export const Status = ({ of }: { of: EnquiryTimeline }) => (
  <View style={[styles.line, styles.status]}>
    <Chip text={asText(of.status)} color={enquiryStatusColor(of.status_id)} />
    <Text style={CommonStyles.small}>{`EID:${asText(of.EID)}`}</Text>
  </View>
);

/** When something was written or changed, at the right edge. */
export const Stamp = ({ at }: { at: Loose }) => <Text style={[CommonStyles.small, styles.stamp]}>{at}</Text>;

export const Tick = ({ flag }: { flag: unknown }) =>
  isSet(flag) && <Icon name="check-circle" size={17} color={colors.colorGreen} />;

type LeadProps = { title?: string; at: Loose; below?: Loose; children?: ReactNode };

/** What a card begins with, above a divider. */
export const Lead = ({ title, at, below, children }: LeadProps) => (
  <View style={styles.block}>
    <View style={styles.line}>
      <Text style={CommonStyles.regularBold}>{title}</Text>
      {children}
      <Stamp at={at} />
    </View>
    {below ? <Stamp at={below} /> : null}
  </View>
);

export const SignedOff = ({ word, by, on }: { word: string; by: Loose; on: Loose }) => (
  <View style={styles.line}>
    <Text style={[CommonStyles.regular, styles.fill]}>{`${word} ${asText(by)}`}</Text>
    <Text style={CommonStyles.regular}>{on}</Text>
  </View>
);

export function PiLine({ line }: { line: TimelinePiLine }) {
  // The line has no price of its own: `quantity_detail` holds it, or else only the unit.
  const sellPrice = isNumber(line.quantity_detail) ? <Money amount={line.quantity_detail} /> : '-';
  const withoutTax = <Money amount={line.amount_without_tax} />;
  const withTax = <Money amount={line.amount_with_tax} />;
  return (
    <View style={styles.block}>
      <DetailRows
        even
        rows={[
          [t('product'), line.product_name],
          [t('category'), line.category_name],
          [t('supplier'), line.supplier_name],
          [t('hsnCode'), line.hsn_code],
          [t('gstRate'), line.gst_rate],
          [t('quantity'), line.quantity],
          [t('sellPrice'), sellPrice],
          [t('amountWithoutTax'), withoutTax],
          [t('amountWithTax'), withTax],
        ]}
      />
    </View>
  );
}

export const Drivers = ({ drivers }: { drivers: TimelineDriver[] }) => (
  <View>
    <View style={[styles.block, styles.line]}>
      <Text style={[CommonStyles.regularBold, styles.fill]}>Contact Name</Text>
      <Text style={[CommonStyles.regularBold, styles.fill]}>Mobile No</Text>
      <View style={styles.overButtons}>
        <Icon name="phone-outline" size={20} />
      </View>
    </View>
    {drivers.map(({ driver_name, driver_mobile_no }, index) => (
      <View key={index} style={styles.line}>
        <Text style={[CommonStyles.regular, styles.fill]}>{driver_name}</Text>
        <Text style={[CommonStyles.regular, styles.fill]}>{driver_mobile_no}</Text>
        <CallButton phoneNumber={asText(driver_mobile_no)} />
      </View>
    ))}
  </View>
);

type PaymentsProps = { payments: TimelinePayment[]; total: Loose; modified: Loose };

export const Payments = ({ payments, total, modified }: PaymentsProps) => (
  <>
    {payments.map(({ amount, payment_status, created_at, documentUrl, remarks }, index) => (
      <View key={index} style={styles.block}>
        <View style={styles.line}>
          <Text style={[CommonStyles.regular, styles.fill]}>{rupees(amount)}</Text>
          <Text style={[CommonStyles.regular, styles.fill, styles.green]}>{payment_status}</Text>
          <Text style={[CommonStyles.regular, styles.fill]}>{created_at}</Text>
          <DownloadButton label={`Open receipt ${index + 1}`} url={documentUrl} />
        </View>
        <Text style={[CommonStyles.small, styles.quiet]}>{remarks}</Text>
      </View>
    ))}
    <View style={styles.line}>
      <Text style={[CommonStyles.regularBold, styles.green]}>{rupees(total)}</Text>
      <Text style={CommonStyles.regular}>Total Amount</Text>
      <Stamp at={modified} />
    </View>
  </>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  block: { gap: 4, paddingBottom: 8, borderBottomWidth: 1, borderBottomColor: colors.inActiveBackground },
  status: { maxWidth: '72%', flexWrap: 'wrap', justifyContent: 'flex-end', rowGap: 2 }, // leaves the title its room
  fill: { flex: 1 },
  stamp: { flexShrink: 1, marginLeft: 'auto', textAlign: 'right', color: colors.textGray },
  quiet: { color: colors.textGray },
  green: { color: colors.colorGreen },
  overButtons: { width: 44, alignItems: 'center' },
});
