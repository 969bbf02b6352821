/*
 * Shows pictures as pages of a horizontal scroller, with dots that follow its position. Scrolling
 * writes to the shared `offset`, which both the dots and the timer read, so an automatic turn
 * starts from wherever the user left the row. Following the scroll this way needs no render of the
 * component.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
} from 'react-native-reanimated';
import { colors } from '#/ui/theme/colors';
import { CustomImageComponent } from './CustomImageComponent';

const TIME_ON_SHOW = 3000;

/**
 * Pictures side by side, as wide as the window.
 * They turn by themselves, but never under a finger or behind another screen.
 */
export function ImageSlider({ images }: { images: string[] }) {
  // Slides is a component of its own so that its hooks and timer don't exist for an empty list.
  return images.length ? <Slides images={images} /> : null;
}

function Slides({ images }: { images: string[] }) {
  const { width } = useWindowDimensions();
  const slider = useRef<ScrollView>(null);
  const offset = useSharedValue(0);
  const follow = useAnimatedScrollHandler(({ contentOffset }) => offset.set(contentOffset.x));
  const [held, setHeld] = useState(false);
  const still = useReducedMotion();
  // useIsFocused stands first because it is a hook: behind another `&&` operand it would be
  // skipped in some renders, which React forbids.
  const turns = useIsFocused() && !held && !still && images.length > 1;

  // Letting go of the row sets `turns` again and starts a new interval, so the picture stays for
  // the full time after a drag.
  useEffect(() => {
    if (!turns) return;
    const timer = setInterval(() => {
      // Rounding finds the nearest page even if the row rests between two. With three pictures and
      // a width of 400, offset 800 gives (2 + 1) % 3 = 0, back to the first.
      const next = (Math.round(offset.get() / width) + 1) % images.length;
      slider.current?.scrollTo({ x: next * width, animated: true });
    }, TIME_ON_SHOW);
    return () => clearInterval(timer);
  }, [turns, images.length, width, offset]);

  // A window 400 wide gives a picture of 368 by about 173; the cap of 560 takes over from a width
  // of about 609.
  const pictureWidth = Math.min(width * 0.92, 560);
  const picture = { width: pictureWidth, height: pictureWidth * 0.47 };
  return (
    <View>
      <Animated.ScrollView
        ref={slider}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        onScroll={follow}
        scrollEventThrottle={16}
        onScrollBeginDrag={() => setHeld(true)}
        onScrollEndDrag={() => setHeld(false)}
      >
        {images.map((image, index) => (
          <View key={`${index} ${image}`} style={[styles.page, { width }]}>
            <CustomImageComponent
              source={image}
              fit="cover"
              style={[styles.picture, picture]}
              label={`Picture ${index + 1} of ${images.length}`}
            />
          </View>
        ))}
      </Animated.ScrollView>
      {images.length > 1 && (
        <View style={styles.dots} pointerEvents="none">
          {images.map((image, index) => (
            <Dot key={`${index} ${image}`} index={index} offset={offset} width={width} />
          ))}
        </View>
      )}
    </View>
  );
}

function Dot({ index, offset, width }: { index: number; offset: SharedValue<number>; width: number }) {
  const look = useAnimatedStyle(() => {
    // Nearness falls from 1 to 0 over one page. Halfway between pages 1 and 2 both dots have 0.5,
    // thus opacity 0.75 and scale 1, while dots further off stay at 0.5 and 0.8.
    const near = Math.max(0, 1 - Math.abs(offset.get() / width - index));
    return { opacity: 0.5 + 0.5 * near, transform: [{ scale: 0.8 + 0.4 * near }] };
  });
  return <Animated.View style={[styles.dot, look]} />;
}

const styles = StyleSheet.create({
  page: { alignItems: 'center' },
  picture: { borderRadius: 14, backgroundColor: colors.inActiveBackground },
  dots: { position: 'absolute', bottom: 10, left: 0, right: 0, flexDirection: 'row', justifyContent: 'center', gap: 8 },
  dot: {
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: colors.white,
    boxShadow: '0px 0px 3px rgba(0, 0, 0, 0.45)',
  },
});
