import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Tick } from '#/ui/choices/Tick';
import { CallButton } from '#/ui/controls/CallButton';
import { EmailButton } from '#/ui/controls/EmailButton';
import { Card } from '#/ui/page/Card';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { CustomImageComponent } from '#/ui/viewers/CustomImageComponent';
import type { InstallerListing } from './listing';
import { StarRating } from './StarRating';

type Props = {
  installer: Pick<InstallerListing, 'installer_name' | 'address' | 'rating' | 'email'>;
  phoneNumber: string | null | undefined;
  badges?: string[];
  /** Without it the card has no tick. */
  ticked?: boolean;
  onPress?: () => void;
};

/** An installer company, and the ways to reach it. */
export function InstallerCard({ installer, phoneNumber, badges = [], ticked, onPress }: Props) {
  const { installer_name, address, rating, email } = installer;
  const head = (
    <View style={styles.row}>
      <Text style={[CommonStyles.titleBold, styles.wide]}>{installer_name}</Text>
      {ticked !== undefined && <Tick ticked={ticked} />}
    </View>
  );
  return (
    <Card onPress={onPress} holdsButtons style={styles.card}>
      {onPress ? (
        <Pressable
          accessibilityRole="checkbox"
          accessibilityLabel={installer_name ?? undefined}
          aria-checked={ticked}
          onPress={onPress}
        >
          {head}
        </Pressable>
      ) : (
        head
      )}
      <StarRating rating={rating} />
      {badges.length > 0 && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.badges}>
          {badges.map((url, index) => (
            <CustomImageComponent key={index} source={url} fit="shape" style={styles.badge} />
          ))}
        </ScrollView>
      )}
      <View style={styles.row}>
        <Text style={[CommonStyles.regular, styles.wide, styles.address]}>{address}</Text>
        <View style={styles.buttons}>
          <EmailButton email={email} />
          <CallButton phoneNumber={phoneNumber} />
        </View>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 6, paddingBottom: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  wide: { flex: 1 },
  address: { color: colors.textGray },
  badges: { gap: 10 },
  badge: { height: 50 },
  buttons: { flexDirection: 'row', marginRight: -8 },
});
