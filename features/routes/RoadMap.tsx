import { useEffect, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { placeIn } from '#/core/geo/placeIn';
import { asText } from '#/core/values/conversions';
import { type MapHandle, type MapMarker, MapView, type Place } from '#/ui/map/MapView';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import type { Coordinate } from './routeDetail';

export type Pin = {
  name: string | null;
  address?: string | null;
  latitude: Coordinate;
  longitude: Coordinate;
  color: string;
};

type Props = {
  pins: Pin[];
  /** What the map shows as long as it has no line. */
  around: Place | undefined;
  /** The map moves so that all of it shows. */
  line: Place[] | undefined;
  metres: number | undefined;
  topInset?: number;
};

const NEIGHBOURHOOD = 14; // a zoom
const MARGIN = 50;

function markerOf({ name, address, color, ...place }: Pin, index: number): MapMarker[] {
  const at = placeIn(place.latitude, place.longitude);
  return at ? [{ id: `pin ${index}`, at, title: asText(name), description: asText(address), color }] : [];
}

/** A way by road on the map, with its pins and its length. */
export function RoadMap({ pins, around, line, metres, topInset }: Props) {
  const map = useRef<MapHandle>(null);
  useEffect(() => {
    if (line?.length) map.current?.fitTo(line, MARGIN);
  }, [line]);

  return (
    <View style={styles.fill}>
      <MapView
        ref={map}
        view={around && { latitude: around.latitude, longitude: around.longitude, zoom: NEIGHBOURHOOD }}
        mapType="standard"
        topInset={topInset}
        markers={pins.flatMap(markerOf)}
        lines={line && [{ points: line, color: 'red', width: 3 }]}
      />
      <View style={styles.badge} pointerEvents="none">
        <Text style={[CommonStyles.small, styles.text]}>Distance</Text>
        <Text style={[CommonStyles.smallBold, styles.text]}>
          {metres === undefined ? '-' : `${(metres / 1000).toFixed(2)} km`}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  badge: {
    position: 'absolute',
    top: 20,
    left: 20,
    paddingVertical: 6,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: 'green',
  },
  text: { color: colors.white, textAlign: 'center' },
});
