/*
 * Lays pictures in a row, one window width apart, and moves them by the shared values that
 * useGalleryMovement drives from touch. The movement keeps its own index, `shown`, and reports a
 * turn through onTurn, which sets `current`; that state decides the counter, the spoken label and
 * which pages are mounted. Just the current picture and its direct neighbours are mounted, so a
 * drag has something to reveal without loading the whole list. Screen readers come in by another
 * way: their increment and decrement actions go through turn to the same turnTo.
 */
import { useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { within } from '#/core/values/within';
import { IconButton } from '#/ui/controls/IconButton';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { CustomImageComponent } from './CustomImageComponent';
import { type Movement, useGalleryMovement } from './useGalleryMovement';

/** The nearest place in a list for an index that may lie outside it. */
const nearest = (index: number, length: number) => within(Math.round(index) || 0, 0, length - 1);

/** Pictures to swipe through and to zoom into. A swipe down closes them, as does the cross. */
export function Gallery({ images, first = 0, onClose }: { images: string[]; first?: number; onClose: () => void }) {
  const window = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  // The index is clamped once, on mount, so a later change of `first` doesn't move the gallery.
  // With three pictures, 17 opens index 2 and -1 opens index 0.
  const [current, setCurrent] = useState(() => nearest(first, images.length));
  const movement = useGalleryMovement({ ...window, count: images.length, current, onTurn: setCurrent, onClose });

  // Clamping makes a step past either end aim at the picture already shown, and turnTo then leaves
  // the zoom and `current` as they are.
  const turn = (by: number) => movement.turnTo(nearest(current + by, images.length));
  return (
    <View style={styles.ground}>
      <GestureDetector gesture={movement.gesture}>
        <View
          style={styles.stage}
          accessible
          accessibilityRole="adjustable"
          accessibilityLabel={images.length ? `Picture ${current + 1} of ${images.length}` : 'No picture'}
          accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
          onAccessibilityAction={({ nativeEvent }) => turn(nativeEvent.actionName === 'increment' ? 1 : -1)}
        >
          {images.map(
            (uri, index) =>
              Math.abs(index - current) <= 1 && (
                <Page key={index} uri={uri} index={index} movement={movement} {...window} />
              ),
          )}
        </View>
      </GestureDetector>
      <View style={[styles.bar, { paddingTop: top }]} pointerEvents="box-none">
        {images.length > 1 && (
          <Text style={[CommonStyles.title, styles.count]}>{`${current + 1} / ${images.length}`}</Text>
        )}
        <IconButton icon="close" label="Close" color={colors.white} size={28} onPress={onClose} style={styles.close} />
      </View>
    </View>
  );
}

function Page({
  uri,
  index,
  movement,
  width,
  height,
}: {
  uri: string;
  index: number;
  movement: Movement;
  width: number;
  height: number;
}) {
  const { shown, offset, drop, scale, x, y } = movement;
  // With a width of 400 and an offset of 1.25, page 1 sits at -100 and page 2 at 300. The drop is
  // the same for each page, so a downward drag moves them together.
  const place = useAnimatedStyle(() => ({
    transform: [{ translateX: (index - offset.get()) * width }, { translateY: drop.get() }],
  }));
  // Neighbours get no zoom and stay whole. The shifts stand before the scale because x and y are
  // in screen points; placed after it, they would be multiplied by the scale.
  const zoom = useAnimatedStyle(() => ({
    transform: index === shown.get() ? [{ translateX: x.get() }, { translateY: y.get() }, { scale: scale.get() }] : [],
  }));
  return (
    <Animated.View style={[styles.page, { width, height }, place]}>
      <Animated.View style={zoom}>
        <CustomImageComponent large source={{ uri }} style={{ width, height }} />
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: colors.black },
  stage: { flex: 1, overflow: 'hidden' },
  page: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  bar: { position: 'absolute', left: 10, right: 10, marginTop: 10, flexDirection: 'row', alignItems: 'center' },
  // Readable over a bright picture as well.
  count: {
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: 14,
    color: colors.white,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  close: { marginLeft: 'auto', borderRadius: 22, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
});
