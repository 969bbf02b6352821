/*
 * Shows the types of notification as large tiles in a panel and marks the one whose id equals
 * `chosen`. It holds no state: a press calls `onChoose` and leaves the panel open, so the new mark
 * appears in place once the parent passes it back.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '#/core/i18n/translate';
import { Icon } from '#/ui/controls/Icon';
import { IconButton } from '#/ui/controls/IconButton';
import { Layer } from '#/ui/overlays/Layer';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { notificationTypes } from './log';

type Props = { open: boolean; onClose: () => void; chosen: string; onChoose: (id: string) => void };

/** The panel of the header's filter button. Only its cross closes it. */
export function NotificationTypes({ open, onClose, chosen, onChoose }: Props) {
  // The inset of the device is added to the panel's own 28, so an inset of 34 gives 62 and the
  // tiles stay clear of the system's area at the bottom.
  const { bottom } = useSafeAreaInsets();
  return (
    <Layer visible={open} onClose={onClose} closeOnBackdrop={false}>
      <View style={[styles.panel, { paddingBottom: bottom + 28 }]}>
        <IconButton icon="close" label="Close" onPress={onClose} style={styles.close} />
        <Text style={[CommonStyles.extraLargeBold, styles.text]} accessibilityRole="header">
          {t('interestedInNotificationType')}
        </Text>
        <Text style={[CommonStyles.regular, styles.text, styles.hint]}>{t('selectYourNotificationType')}</Text>
        <View style={styles.types} accessibilityRole="radiogroup">
          {notificationTypes.map(({ id, name, icon }) => {
            // The log starts with '' as its type, which matches no id, so no tile is marked until
            // one is picked.
            const isChosen = id === chosen;
            return (
              <Pressable
                key={id}
                accessibilityRole="radio"
                accessibilityLabel={name}
                aria-checked={isChosen}
                onPress={() => onChoose(id)}
                style={styles.type}
              >
                <View style={[styles.tile, isChosen && styles.chosen]}>
                  <Icon name={icon} size={40} color={colors.primary} />
                  {isChosen && (
                    <View style={styles.tick}>
                      <Icon name="check-circle" size={24} color={colors.primary} />
                    </View>
                  )}
                </View>
                <Text style={[CommonStyles.regular, styles.text]}>{name}</Text>
              </Pressable>
            );
          })}
        </View>
      </View>
    </Layer>
  );
}

/**
 * `tile` has a transparent border from the start, so choosing one merely colours it and nothing
 * shifts by 2. `tick` is absolute and takes no room either. The margins of -12 on `close` reach
 * into the padding of 20, which leaves 8 to the edge.
 */
const styles = StyleSheet.create({
  panel: { gap: 8, padding: 20, borderTopLeftRadius: 15, borderTopRightRadius: 15, backgroundColor: colors.white },
  close: { alignSelf: 'flex-end', marginTop: -12, marginRight: -12 },
  text: { textAlign: 'center' },
  hint: { color: colors.textGray },
  types: { flexDirection: 'row', gap: 12, paddingTop: 16 },
  type: { flex: 1, gap: 8 },
  tile: {
    minHeight: 92,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: colors.light_gray,
  },
  chosen: { borderColor: colors.primary },
  tick: { position: 'absolute', right: 4, bottom: 4, borderRadius: 12, backgroundColor: colors.white },
});
