/*
 * Lists the customers connected to the company, ten to a page, with a mail address and a phone
 * number that can be pressed. CustomerCard lays out a row and hands each contact to Contact
 * together with the function that opens it. Missing values show as a dash.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { usePagedList } from '#/core/api/usePagedList';
import { call, writeMail } from '#/core/navigation/links';
import { PagedList } from '#/ui/lists/PagedList';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

/**
 * Any field may be absent or null, so the card gives each one a fallback.
 */
type ConnectedCustomerEntry = Partial<
  Record<'customer_name' | 'customer_email' | 'customer_mobile' | 'connected_date', string | null>
>;

const byPlace = () => undefined; // the rows have no id

/** The customers who have entered the company's refer code. */
export function ConnectedCustomer() {
  const customers = usePagedList<ConnectedCustomerEntry>('customersConnected', page => ({ page, length: '10' }), {
    keyOf: byPlace,
  });
  return (
    <Screen scroll={false}>
      <PagedList list={customers} pull={false} emptyText={null} renderItem={row => <CustomerCard {...row} />} />
    </Screen>
  );
}

const CustomerCard = ({ customer_name, customer_email, customer_mobile, connected_date }: ConnectedCustomerEntry) => (
  <Card style={styles.card}>
    <Text style={CommonStyles.titleBold}>{customer_name || '-'}</Text>
    <Contact text={customer_email} open={writeMail} />
    <View style={styles.row}>
      <Contact text={customer_mobile} open={call} />
      <Text style={[CommonStyles.small, styles.date]}>{connected_date || '-'}</Text>
    </View>
  </Card>
);

/**
 * A "-" from the server is treated like a missing value. It becomes an empty string, which removes
 * the press handler and the link role and colour, and the text falls back to "-" for display.
 * Without this step a press would try to mail or call a dash. A real address is passed to open
 * unchanged.
 */
function Contact({ text, open }: { text?: string | null; open: (text: string) => Promise<void> }) {
  const address = text === '-' ? '' : text;
  return (
    <Pressable
      accessibilityRole={address ? 'link' : undefined}
      onPress={address ? () => void open(address) : undefined}
      style={styles.contact}
    >
      <Text style={[CommonStyles.regular, address ? styles.link : undefined]}>{address || '-'}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { paddingBottom: 2 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  contact: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44 },
  link: { color: colors.blueText },
  date: { color: colors.textGray },
});
