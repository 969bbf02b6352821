import { StyleSheet, View } from 'react-native';
import { Icon } from '#/ui/controls/Icon';
import { dot } from '#/ui/map/dot';
import type { MapMarker, Place } from '#/ui/map/MapView';
import { colors } from '#/ui/theme/colors';
import { type Handle, isHeld, midpointsOf, type Outline } from '../design/outline';

const styles = StyleSheet.create({
  corner: dot(18, colors.white, colors.colorResidential),
  last: dot(18, colors.colorResidential, colors.white),
  small: dot(10, colors.white, colors.colorResidential),
  grip: { width: 44, alignItems: 'center' },
  stem: { width: 3, height: 22, backgroundColor: colors.white },
  knob: { ...dot(40, colors.colorResidential, colors.white), alignItems: 'center', justifyContent: 'center' },
});

/** How the markers look. What can be dragged hangs below its place, so that the finger doesn't hide that. */
export const looks = {
  corner: { icon: <View style={styles.corner} /> },
  last: { icon: <View style={styles.last} /> },
  small: { icon: <View style={styles.small} /> },
  grip: {
    icon: (
      <View style={styles.grip}>
        <View style={styles.stem} />
        <View style={styles.knob}>
          <Icon name="arrow-all" size={22} color={colors.white} />
        </View>
      </View>
    ),
    anchor: { x: 0.5, y: 0 },
    draggable: true,
  },
} satisfies Record<string, Partial<MapMarker>>;

type Options = {
  onTap: (handle: Handle) => void;
  onMove: (handle: Handle, place: Place) => void;
  withMidpoints: boolean;
  /** The last corner stands out. */
  marksLast?: boolean;
};

/** The markers of an outline. The one that is held can be dragged; a midpoint counts only where it is dropped. */
export function handlesOf(outline: Outline, { onTap, onMove, withMidpoints, marksLast }: Options): MapMarker[] {
  function markerOf(handle: Handle, at: Place, look: Partial<MapMarker>): MapMarker {
    const move = (place: Place) => onMove(handle, place);
    return {
      id: `${handle.kind} ${handle.index}`,
      at,
      ...(isHeld(outline, handle) ? looks.grip : look),
      onPress: () => onTap(handle),
      onDrag: handle.kind === 'corner' ? move : undefined,
      onDragEnd: move,
    };
  }
  const last = marksLast ? outline.corners.length - 1 : -1;
  const midpoints = withMidpoints ? midpointsOf(outline) : [];
  return [
    ...midpoints.map((at, index) => markerOf({ kind: 'midpoint', index }, at, looks.small)),
    ...outline.corners.map((at, index) =>
      markerOf({ kind: 'corner', index }, at, index === last ? looks.last : looks.corner),
    ),
  ];
}

/** The line through an outline's corners; it is grey while a tap on the map would only let go of a handle. */
export const lineOf = ({ corners, isMarkerSelected }: Outline) => ({
  points: corners,
  color: isMarkerSelected ? 'darkgray' : colors.colorResidential,
  width: 2,
});
