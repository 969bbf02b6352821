import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { SlideInDown, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { IconButton } from '#/ui/controls/IconButton';
import { SearchBarComponent } from '#/ui/lists/SearchBarComponent';
import { colors } from '#/ui/theme/colors';
import { CommonStyles, fonts } from '#/ui/theme/CommonStyles';
import { Layer } from './Layer';

type Props = {
  isVisible: boolean;
  /** Asked to close the sheet: by its cross, a tap beside it, a swipe down and the Back button. */
  toggleModal: () => void;
  title?: string;
  /** In points. Without it the sheet is as high as its content, up to most of the window. */
  height?: number;
  searchBar?: boolean;
  searchValue?: string;
  onSearch?: (text: string) => void;
  /** Called after `toggleModal` when a sheet with a search bar is closed. */
  resetSearch?: () => void;
  crossVisible?: boolean;
  skipVisible?: boolean;
  onSkipPress?: () => void;
  children?: ReactNode;
};

const FAR_ENOUGH = 90; // points of a swipe that closes
const FAST_ENOUGH = 800;

/** The one sheet from below: a title bar over whatever its caller puts in it. */
export function CustomBottomSheet({
  isVisible,
  toggleModal,
  title = '',
  height,
  searchBar = false,
  searchValue = '',
  onSearch,
  resetSearch,
  crossVisible = true,
  skipVisible = false,
  onSkipPress,
  children,
}: Props) {
  const { height: windowHeight } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const pulled = useSharedValue(0);

  function close() {
    toggleModal();
    if (searchBar) resetSearch?.();
  }

  const swipe = Gesture.Pan()
    .onChange(({ translationY }) => pulled.set(Math.max(0, translationY)))
    .onEnd(({ translationY, velocityY }) => {
      if (translationY > FAR_ENOUGH || velocityY > FAST_ENOUGH) scheduleOnRN(close);
      pulled.set(withTiming(0));
    });
  const place = useAnimatedStyle(() => ({ transform: [{ translateY: pulled.get() }] }));

  const highest = windowHeight - top - 24;
  const isBare = !title && !crossVisible && !skipVisible;
  return (
    <Layer visible={isVisible} onClose={close}>
      <Animated.View
        entering={SlideInDown.duration(220)}
        style={[{ maxHeight: highest }, height !== undefined && { height: Math.min(height + bottom, highest) }]}
      >
        <Animated.View style={[styles.sheet, height !== undefined && styles.filled, place]}>
          <GestureDetector gesture={swipe}>
            <View style={[styles.bar, isBare && styles.bare]}>
              {isBare && <View style={styles.handle} />}
              {!isBare && (
                <Text style={[CommonStyles.title, styles.title]} numberOfLines={2} accessibilityRole="header">
                  {title}
                </Text>
              )}
              {crossVisible && <IconButton icon="close" label="Close" color={colors.white} onPress={close} />}
              {skipVisible && (
                <Pressable accessibilityRole="button" onPress={onSkipPress} style={styles.skip}>
                  <Text style={[CommonStyles.title, styles.skipText]}>Skip</Text>
                </Pressable>
              )}
            </View>
          </GestureDetector>
          {searchBar && (
            <View style={styles.search}>
              <SearchBarComponent searchValue={searchValue} onSearch={text => onSearch?.(text)} />
            </View>
          )}
          <View style={[styles.body, height !== undefined && styles.filled, { paddingBottom: bottom }]}>
            {children}
          </View>
        </Animated.View>
      </Animated.View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  sheet: {
    flexShrink: 1,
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
  skipText: { color: colors.white, fontFamily: fonts.bold },
  search: { marginHorizontal: -8 }, // nearly as wide as the sheet
  body: { flexShrink: 1 },
  filled: { flex: 1 },
});
