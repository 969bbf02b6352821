import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { asText } from '#/core/values/conversions';
import type { Loose } from '#/core/values/Loose';
import { CallButton } from '#/ui/controls/CallButton';
import { Chip } from '#/ui/controls/Chip';
import { EmailButton } from '#/ui/controls/EmailButton';
import { RowMenu } from '#/ui/controls/RowMenu';
import type { MenuItems } from '#/ui/overlays/PopUpMenu';
import { Card } from '#/ui/page/Card';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { useLargeText } from '#/ui/theme/useLargeText';
import type { Facts } from './replies';

/** For the entries of a menu for which the server has no operation. */
export const onlyCloses = () => {};

type Props = {
  name: Loose;
  status: Loose;
  statusColor: string;
  menu: MenuItems;
  onPress: () => void;
  children: ReactNode;
};

/** A row of either list: the buyer's name, a status and a menu above what the list has to say. */
export function BuyerCard({ name, status, statusColor, menu, onPress, children }: Props) {
  const stacked = useLargeText();
  return (
    <Card onPress={onPress} holdsButtons style={styles.card}>
      <View style={[styles.row, stacked && styles.stacked]}>
        <Text
          accessibilityRole="button"
          onPress={onPress}
          numberOfLines={stacked ? undefined : 2}
          style={[CommonStyles.titleBold, styles.wide, stacked && styles.whole]}
        >
          {name}
        </Text>
        {status ? <Chip text={asText(status)} color={statusColor} /> : null}
        <RowMenu of={asText(name)} items={menu} />
      </View>
      {children}
    </Card>
  );
}

type ContactProps = { of: Facts<'email' | 'mobile'>; children: ReactNode; last?: ReactNode };

/** Facts with the ways to reach the buyer at their right. */
export function BesideContacts({ of: { email, mobile }, children, last }: ContactProps) {
  return (
    <View style={styles.row}>
      <View style={styles.wide}>{children}</View>
      {email ? <EmailButton email={asText(email)} /> : null}
      {mobile ? <CallButton phoneNumber={asText(mobile)} /> : null}
      {last}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingTop: 4, paddingBottom: 10 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, marginRight: -8 },
  stacked: { flexWrap: 'wrap', justifyContent: 'flex-end' },
  whole: { flexBasis: '100%' }, // above the status and the menu
  wide: { flex: 1, gap: 2, paddingVertical: 4, paddingRight: 8 },
});
