import { useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { within } from '#/core/values/within';
import { Icon } from '#/ui/controls/Icon';
import { colors } from '#/ui/theme/colors';

const STARS = [1, 2, 3, 4, 5];
const CELL = 44;

const toHalf = (stars: number) => within(Math.round(stars * 2) / 2, 0, STARS.length);
const ratingAt = ({ nativeEvent }: GestureResponderEvent) => toHalf(nativeEvent.locationX / CELL);

/** Five stars that follow the finger in halves. The rating is the one at which it lets go. */
export function RatingInput({ value, onChange }: { value: number; onChange: (rating: number) => void }) {
  const [held, setHeld] = useState<number>();
  const shown = held ?? value;
  const follow = (touch: GestureResponderEvent) => setHeld(ratingAt(touch));

  function release(touch: GestureResponderEvent) {
    setHeld(undefined);
    onChange(ratingAt(touch));
  }

  return (
    <View
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel="Rating"
      aria-valuetext={String(shown)}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) =>
        onChange(toHalf(value + (nativeEvent.actionName === 'increment' ? 0.5 : -0.5)))
      }
      onStartShouldSetResponder={() => true}
      onResponderGrant={follow}
      onResponderMove={follow}
      onResponderRelease={release}
      onResponderTerminate={() => setHeld(undefined)}
      style={styles.row}
    >
      {STARS.map(star => (
        <View key={star} style={styles.cell}>
          <Icon
            name={shown >= star ? 'star' : shown > star - 1 ? 'star-half-full' : 'star-outline'}
            size={36}
            color={colors.colorYellow}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'center' },
  // A star takes no touch, so that every touch is measured from the start of the row.
  cell: { width: CELL, height: CELL, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
});
