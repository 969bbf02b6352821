import { Gesture } from 'react-native-gesture-handler';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

type Options = {
  width: number;
  height: number;
  count: number;
  current: number;
  onTurn: (index: number) => void;
  onClose: () => void;
};
export type Movement = ReturnType<typeof useGalleryMovement>;

const DEEPEST = 5; // times the whole picture
const TAPPED = 2.5;
const FAST = 600; // points a second
const quick = { duration: 220 };

const between = (least: number, value: number, most: number) => {
  'worklet';
  return Math.max(least, Math.min(most, value));
};

/**
 * What fingers do to a row of pictures. While a picture is whole, a drag to the side turns to the next one and a drag
 * down closes; while it is zoomed, a drag moves it inside the screen.
 */
export function useGalleryMovement({ width, height, count, current, onTurn, onClose }: Options) {
  const shown = useSharedValue(current);
  const offset = useSharedValue(current); // how far the row has moved, in pictures
  const drop = useSharedValue(0);
  const scale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const from = useSharedValue({ x: 0, y: 0, scale: 1, offset: 0 });
  const way = useSharedValue<'side' | 'down' | undefined>(undefined);

  function remember() {
    'worklet';
    from.set({ x: x.get(), y: y.get(), scale: scale.get(), offset: offset.get() });
  }

  /** Zooms so that the point under the fingers stays where it is, and the picture on the screen. */
  function zoomTo(next: number, at: { x: number; y: number }, smooth: boolean) {
    'worklet';
    const start = from.get();
    const to = between(1, next, DEEPEST);
    const grown = to / start.scale;
    const place = (was: number, finger: number, side: number) => {
      const centred = finger - side / 2;
      const room = ((to - 1) * side) / 2;
      return between(-room, centred - (centred - was) * grown, room);
    };
    const target = { x: place(start.x, at.x, width), y: place(start.y, at.y, height) };
    scale.set(smooth ? withTiming(to, quick) : to);
    x.set(smooth ? withTiming(target.x, quick) : target.x);
    y.set(smooth ? withTiming(target.y, quick) : target.y);
  }

  function turnTo(index: number) {
    'worklet';
    offset.set(withTiming(index, quick));
    if (index === shown.get()) return;
    shown.set(index);
    scale.set(1);
    x.set(0);
    y.set(0);
    scheduleOnRN(onTurn, index);
  }

  const pinch = Gesture.Pinch()
    .onStart(remember)
    .onUpdate(event => zoomTo(from.get().scale * event.scale, { x: event.focalX, y: event.focalY }, false));

  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .maxDistance(20) // otherwise a pinch and a drag count as taps
    .onEnd(event => {
      remember();
      zoomTo(scale.get() > 1 ? 1 : TAPPED, event, true);
    });

  const pan = Gesture.Pan()
    .maxPointers(1)
    .onStart(() => {
      remember();
      way.set(undefined);
    })
    .onUpdate(({ translationX, translationY }) => {
      const start = from.get();
      // The first event tells of no movement yet.
      if (!way.get() && (translationX || translationY))
        way.set(Math.abs(translationY) > Math.abs(translationX) ? 'down' : 'side');
      if (scale.get() > 1) {
        const room = { x: ((scale.get() - 1) * width) / 2, y: ((scale.get() - 1) * height) / 2 };
        x.set(between(-room.x, start.x + translationX, room.x));
        y.set(between(-room.y, start.y + translationY, room.y));
      } else if (way.get() === 'down') drop.set(Math.max(0, translationY));
      else if (way.get() === 'side') offset.set(between(-0.2, start.offset - translationX / width, count - 0.8));
    })
    .onEnd(({ velocityX, velocityY }) => {
      if (scale.get() > 1) return;
      if (way.get() === 'down') {
        if (drop.get() > height / 6 || velocityY > FAST) scheduleOnRN(onClose);
        else drop.set(withTiming(0, quick));
        return;
      }
      const flick = Math.abs(velocityX) > FAST ? -Math.sign(velocityX) : 0;
      const next = flick ? shown.get() + flick : Math.round(offset.get());
      turnTo(between(0, between(shown.get() - 1, next, shown.get() + 1), count - 1));
    });

  return { gesture: Gesture.Simultaneous(pinch, pan, doubleTap), turnTo, shown, offset, drop, scale, x, y };
}
