import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { hideToast } from '#/core/store/store';
import { useStore } from '#/core/store/useStore';
import { colors } from '#/ui/theme/colors';
import { fonts } from '#/ui/theme/CommonStyles';
import { fontSize } from '#/ui/theme/fontSize';

const TIME_ON_SHOW = 4000;
const ABOVE_BUTTONS = 104; // a screen's main button, with a line about it, and the tab bar stand at the bottom

/** Shows the store's message at the bottom for a while; a new message starts the time again. */
export function ToastComponent() {
  const { message, shown } = useStore(state => state.toast);
  const dispatch = useDispatch();
  const { bottom } = useSafeAreaInsets();

  useEffect(() => {
    if (!message) return;
    const timer = setTimeout(() => dispatch(hideToast()), TIME_ON_SHOW);
    return () => clearTimeout(timer);
  }, [message, shown, dispatch]);

  if (!message) return null;
  return (
    <View style={[styles.place, { bottom: bottom + ABOVE_BUTTONS }]} pointerEvents="none">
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
