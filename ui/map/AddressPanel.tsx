import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '#/core/i18n/translate';
import { Button } from '#/ui/controls/Button';
import { Icon } from '#/ui/controls/Icon';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import type { Address } from './useAddress';

type Props = {
  address: Address;
  /** The map is on its way to another place, so the address may not be taken. */
  moving: boolean;
  /** The device is still looking for its own position. */
  locating: boolean;
  onTryAgain: () => void;
  onConfirm: () => void;
};

const howToChoose = 'Search for the place, or move the map until the pin stands on it.';

/** What was found at the pin, and the button that takes it. */
export function AddressPanel({ address, moving, locating, onTryAgain, onConfirm }: Props) {
  const { record, looking, problem } = address;
  const insets = useSafeAreaInsets();
  return (
    <View style={[styles.panel, { paddingBottom: insets.bottom + 12 }]}>
      <View style={styles.row}>
        <Icon name="map-marker" color={colors.errorText} />
        <Text style={[CommonStyles.regularBold, styles.gray]}>{t('iNeedInstallationAt')}</Text>
      </View>
      <View style={[styles.row, styles.address]} accessibilityLiveRegion="polite">
        <Text
          style={[
            CommonStyles.title,
            styles.text,
            (moving || !record) && styles.gray,
            problem !== undefined && styles.problem,
          ]}
        >
          {record?.formattedAddress ??
            problem ??
            (looking ? 'Finding the address…' : locating ? 'Finding your position…' : howToChoose)}
        </Text>
        {problem && <Button title="Try again" look="quiet" onPress={onTryAgain} />}
      </View>
      <Button title={t('confirmLoc')} disabled={!record || moving} onPress={onConfirm} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    minHeight: '22%',
    gap: 8,
    paddingTop: 12,
    paddingHorizontal: 16,
    backgroundColor: colors.white,
    boxShadow: '0px -2px 8px rgba(0, 0, 0, 0.2)',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  address: { flexGrow: 1, minHeight: 48 },
  text: { flex: 1 },
  gray: { color: colors.textGray },
  problem: { color: colors.errorText },
});
