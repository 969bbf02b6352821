import { type ComponentProps, useMemo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { meanOf } from '#/core/geo/geodesy';
import { Icon } from '#/ui/controls/Icon';
import { dot } from '#/ui/map/dot';
import { type MapMarker, type MapPolygon, MapView, type Place } from '#/ui/map/MapView';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import type { OtherBuilding } from './buildingDetail';
import {
  dropMarker,
  edgeLabel,
  edgesOf,
  type Handle,
  handleMarkerTap,
  isClosed,
  isSelected,
  type Outline,
} from './outline';

type Props = ComponentProps<typeof MapView> & {
  outline: Outline;
  onChange: (outline: Outline) => void;
  others: OtherBuilding[];
  /** Whether the edges carry their lengths. */
  labelled: boolean;
};

const AMBER = 'rgba(249, 177, 32, 0.5)';
const RED = 'rgba(255, 0, 0, 0.5)';

/** The satellite map with the outline, its markers, and the other buildings in red. */
export function OutlineMap({ outline, onChange, others, labelled, ...map }: Props) {
  const [drag, setDrag] = useState<{ handle: Handle; at: Place }>();
  // The shape follows the finger. The marker under it keeps its own place until it is dropped: the map is moving it.
  const shown = drag ? dropMarker(outline, drag.handle, drag.at) : outline;
  const restingEdges = useMemo(() => edgesOf(outline), [outline]);
  const edges = drag?.handle.kind === 'vertex' ? edgesOf(shown) : restingEdges;

  function markerOf(handle: Handle, at: Place, icon: MapMarker['icon']): MapMarker {
    const marker = {
      id: `${handle.kind} ${handle.index}`,
      at,
      icon,
      onPress: () => onChange(handleMarkerTap(outline, handle)),
    };
    if (!isSelected(outline, handle)) return marker;
    return {
      ...marker,
      icon: drag ? icons.dragged : icons.selected,
      anchor: { x: 0.5, y: 1 },
      draggable: true,
      onDragStart: () => setDrag({ handle, at }),
      onDrag: place => setDrag({ handle, at: place }),
      onDragEnd(place) {
        setDrag(undefined);
        onChange(dropMarker(outline, handle, place));
      },
    };
  }

  const around = useMemo(() => drawn(others), [others]);
  const markers = [
    ...around.names,
    ...edges.map((edge, index) => ({
      ...markerOf({ kind: 'centre', index }, edge.centre, icons.centre),
      label:
        labelled && !isSelected(outline, { kind: 'centre', index })
          ? edgeLabel(edge, outline.surfaceAreaType)
          : undefined,
    })),
    ...outline.points.map((at, index) =>
      markerOf({ kind: 'vertex', index }, at, index === outline.lastShown ? icons.last : icons.vertex),
    ),
  ];
  const { points } = shown;
  const roof = { id: 'outline', points, fill: AMBER, stroke: AMBER, strokeWidth: 2 };
  const line = { points, width: 2, color: outline.isDragMarker ? 'darkgray' : colors.colorResidential };

  return (
    <MapView
      {...map}
      mapType="satellite"
      markers={markers}
      polygons={isClosed(shown) ? [...around.roofs, roof] : around.roofs}
      lines={isClosed(shown) ? [] : [line]}
    />
  );
}

function drawn(others: OtherBuilding[]) {
  const roofs: MapPolygon[] = [];
  const names: MapMarker[] = [];
  for (const [index, { points, name }] of others.entries()) {
    if (!points.length) continue;
    roofs.push({ id: `building ${index + 1}`, points, fill: RED, stroke: AMBER, strokeWidth: 2 });
    const icon = (
      <View style={styles.name}>
        <Text style={CommonStyles.small}>{name}</Text>
      </View>
    );
    if (name) names.push({ id: `name ${index + 1}`, at: meanOf(points), icon });
  }
  return { roofs, names };
}

const styles = StyleSheet.create({
  vertex: dot(18, colors.white, colors.colorResidential),
  last: dot(20, colors.colorResidential, colors.white),
  centre: dot(11, colors.white, colors.white),
  pin: { marginBottom: -3 }, // the icon ends a little below its tip
  name: { paddingHorizontal: 6, paddingVertical: 2, borderRadius: 4, backgroundColor: 'rgba(255, 255, 255, 0.7)' },
});

const pin = (color: string) => (
  <View style={styles.pin}>
    <Icon name="map-marker" size={44} color={color} />
  </View>
);

const icons = {
  vertex: <View style={styles.vertex} />,
  last: <View style={styles.last} />,
  centre: <View style={styles.centre} />,
  selected: pin(colors.colorBlue),
  dragged: pin(colors.colorGreen),
};
