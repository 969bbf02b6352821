import { Pressable, StyleSheet, Text, View } from 'react-native';
import { openFileOnWeb } from '#/core/files/documents';
import { push } from '#/core/navigation/navigation';
import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { Chip } from '#/ui/controls/Chip';
import { IconButton } from '#/ui/controls/IconButton';
import { Card } from '#/ui/page/Card';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { enquiryStatusColor } from './enquiryStatusColor';

export type EnquiryHistoryItem = {
  enquiry_id?: Id | null;
  encode_enquiry_id?: string | null;
  product_name?: string | null;
  status?: string | null;
  status_id?: Id | null;
  category_name?: string | null;
  make_name?: string | null;
  qty?: string | null;
  /** The number and the address of the proforma invoice, once there is one. */
  PI_no?: string | null;
  PI_URL?: string | null;
  created?: string | null;
};

/** An enquiry in the history. It opens the order's timeline. */
export function EnquiryCard({ enquiry }: { enquiry: EnquiryHistoryItem }) {
  const { product_name, status, category_name, make_name, PI_no } = enquiry;
  const invoice = asText(enquiry.PI_URL).trim();
  const open = () => push('EnquiryDetailsScreen', { enquiryID: enquiry.encode_enquiry_id });
  const small = [CommonStyles.small, styles.quiet];
  return (
    <Card onPress={open} holdsButtons style={styles.card}>
      <View style={styles.top}>
        <Pressable accessibilityRole="button" onPress={open} style={styles.fill}>
          <Text style={CommonStyles.titleBold} numberOfLines={2}>
            {product_name}
          </Text>
        </Pressable>
        <Chip text={asText(status)} color={enquiryStatusColor(enquiry.status_id)} />
      </View>
      <View style={styles.line}>
        {category_name ? <Chip filled text={category_name} color="#F9893E" ink={colors.white} /> : null}
        {make_name ? <Chip filled text={make_name} color="#d84a38" ink={colors.white} /> : null}
      </View>
      <Text style={CommonStyles.regular}>{enquiry.qty}</Text>
      <View style={[styles.line, styles.foot]}>
        <Text style={small}>{`EID ${asText(enquiry.enquiry_id)}`}</Text>
        {PI_no ? <Text style={small}>{`PI No. ${PI_no}`}</Text> : null}
        <Text style={[small, styles.date]}>{enquiry.created}</Text>
        {invoice !== '' && (
          <IconButton
            icon="download"
            label="Open proforma invoice"
            size={20}
            color={colors.primary}
            onPress={() => openFileOnWeb(invoice)}
            style={styles.download}
          />
        )}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8 },
  top: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  fill: { flex: 1 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  foot: { columnGap: 12, paddingTop: 10, borderTopWidth: 1, borderTopColor: colors.inActiveBackground },
  quiet: { color: colors.textGray },
  date: { marginLeft: 'auto' },
  download: { margin: -12 }, // a finger's size that takes no more room than the icon
});
