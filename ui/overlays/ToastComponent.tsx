import { useEffect } from 'react';
import { AccessibilityInfo, Platform, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { hideToast } from '#/core/store/store';
import { useStore } from '#/core/store/useStore';
import { sharedValue } from '#/platform/sharedValue';
import { useKeyboard } from '#/ui/page/useKeyboard';
import { colors } from '#/ui/theme/colors';
import { fonts } from '#/ui/theme/CommonStyles';
import { fontSize } from '#/ui/theme/fontSize';

const TIME_ON_SHOW = 4000;
const ABOVE_BUTTONS = 104; // a screen's main button, with a line about it, and the tab bar stand at the bottom

/**
 * Ends a toast after a while; a new message starts the time again. It stays while layers take turns to draw the toast.
 */
export function ToastClock() {
  const { message, shown } = useStore(state => state.toast);
  const dispatch = useDispatch();

  useEffect(() => {
    if (!message) return;
    // iOS knows no live regions. Unqueued, the reading of a screen that opens just then would cut the message off.
    if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibilityWithOptions(message, { queue: true });
    const timer = setTimeout(() => dispatch(hideToast()), TIME_ON_SHOW);
    return () => clearTimeout(timer);
  }, [message, shown, dispatch]);

  return null;
}

const openSheets = sharedValue(0);

/** For a sheet, or a screen with buttons where the toast would lie: keeps it off these controls. */
export function useToastAbove(when = true) {
  useEffect(() => {
    if (!when) return;
    openSheets.set(openSheets.get() + 1);
    return () => openSheets.set(openSheets.get() - 1);
  }, [when]);
}

/**
 * Shows the store's message at the bottom, or at the top while a sheet or the keyboard is there. Taps go through it.
 */
export function ToastComponent() {
  const message = useStore(state => state.toast.message);
  const { top, bottom } = useSafeAreaInsets();
  const hasSheet = openSheets.useValue() > 0;
  const hasKeyboard = useKeyboard() !== undefined;

  if (!message) return null;
  const edge = hasSheet || hasKeyboard ? { top: top + 4 } : { bottom: bottom + ABOVE_BUTTONS };
  return (
    <View style={[styles.place, edge]} pointerEvents="none" testID="toast">
      <View style={styles.toast} accessibilityRole="alert" accessibilityLiveRegion="polite">
        <Text style={styles.text}>{message}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 16, right: 16, alignItems: 'center' },
  toast: {
    width: '100%',
    maxWidth: 480,
    paddingVertical: 14,
    paddingHorizontal: 16,
    borderRadius: 8,
    borderLeftWidth: 5,
    borderLeftColor: colors.primary,
    backgroundColor: colors.white,
    boxShadow: '0px 2px 12px rgba(0, 0, 0, 0.25)',
  },
  text: { color: colors.black, fontSize: fontSize.regularSize, fontWeight: '400', fontFamily: fonts.regular },
});
