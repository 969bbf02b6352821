import { type ReactNode, useEffect } from 'react';
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { IconButton } from '#/ui/controls/IconButton';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { useToastAbove } from './ToastComponent';

export type SheetPanelProps = {
  /** Asked for by the cross and by a swipe down. */
  onClose: () => void;
  title?: string;
  /** In points. Without it the sheet is as high as its content, up to most of the window. */
  height?: number;
  crossVisible?: boolean;
  skipVisible?: boolean;
  onSkipPress?: () => void;
  children?: ReactNode;
};

const FAR_ENOUGH = 90; // points of a swipe that closes
const FAST_ENOUGH = 800;

/** What every sheet from below looks like: a title bar over whatever its caller puts in it. */
export function SheetPanel({
  onClose,
  title = '',
  height,
  crossVisible = true,
  skipVisible = false,
  onSkipPress,
  children,
}: SheetPanelProps) {
  const { top, bottom } = useSafeAreaInsets();
  // Not `entering`: it holds on to the first frame, which Android lays out without the system's bars.
  const pulled = useSharedValue(useWindowDimensions().height);
  useEffect(() => pulled.set(withTiming(0, { duration: 220 })), [pulled]);
  useToastAbove();

  const swipe = Gesture.Pan()
    .onChange(({ translationY }) => pulled.set(Math.max(0, translationY)))
    .onEnd(({ translationY, velocityY }) => {
      if (translationY > FAR_ENOUGH || velocityY > FAST_ENOUGH) scheduleOnRN(onClose);
      pulled.set(withTiming(0));
    });
  const place = useAnimatedStyle(() => ({ transform: [{ translateY: pulled.get() }] }));

  const isBare = !title && !crossVisible && !skipVisible;
  return (
    <Animated.View
      style={[styles.sheet, { marginTop: top + 24 }, height !== undefined && { height: height + bottom }, place]}
    >
      <GestureDetector gesture={swipe}>
        <View style={[styles.bar, isBare && styles.bare]}>
          {isBare && <View style={styles.handle} />}
          {!isBare && (
            <Text style={[CommonStyles.extraLargeBold, styles.title]} numberOfLines={2} accessibilityRole="header">
              {title}
            </Text>
          )}
          {crossVisible && <IconButton icon="close" label="Close" color={colors.white} onPress={onClose} />}
          {skipVisible && (
            <Pressable accessibilityRole="button" onPress={onSkipPress} style={styles.skip}>
              <Text style={CommonStyles.buttonTextStyle}>Skip</Text>
            </Pressable>
          )}
        </View>
      </GestureDetector>
      <View style={[styles.body, height !== undefined && styles.filled, { paddingBottom: bottom }]}>{children}</View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    flexShrink: 1, // yields to the top of the window and to the keyboard
    backgroundColor: colors.white,
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
    overflow: 'hidden',
  },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    paddingLeft: 20,
    paddingRight: 6,
    backgroundColor: colors.primary,
  },
  bare: { minHeight: 26, paddingLeft: 0, paddingRight: 0, justifyContent: 'center' },
  handle: { width: 40, height: 4, borderRadius: 2, backgroundColor: colors.white },
  title: { flex: 1, paddingVertical: 12, color: colors.white },
  skip: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 14 },
  body: { flexShrink: 1 },
  filled: { flex: 1 },
});
