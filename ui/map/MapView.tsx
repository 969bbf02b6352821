import { useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { settings } from '#/core/config/settings';
import { alertUser } from '#/core/dialogs';
import { noPosition } from '#/core/geo/noPosition';
import { useLastPosition } from '#/platform/lastPosition';
import { Map } from '#/platform/map/Map';
import type { MapHandle, MapProps, Place } from '#/platform/map/types';
import { position } from '#/platform/position';
import { IconButton } from '#/ui/controls/IconButton';
import { colors } from '#/ui/theme/colors';

export type { MapHandle, MapLine, MapMarker, MapPolygon, Place, Region } from '#/platform/map/types';

const CLOSE_BY = 17;

type Props = Omit<MapProps, 'tilesUrl' | 'position'> & {
  /** The user has asked for the device's position, and the map is about to move there: not by a finger. */
  onMyLocation?: (here: Place) => void;
};

/** The map of every screen, with the device's position and the button that leads there. */
export function MapView({ ref, style, onMyLocation, ...props }: Props) {
  const map = useRef<MapHandle>(null);
  useImperativeHandle(
    ref,
    () => ({
      animateTo: view => map.current?.animateTo(view),
      fitTo: (places, margin) => map.current?.fitTo(places, margin),
      projection: () => map.current!.projection(),
      snapshot: () => map.current!.snapshot(),
    }),
    [],
  );

  async function goToPosition() {
    const here = await position();
    if (typeof here === 'string') return alertUser('Your location', noPosition[here]);
    onMyLocation?.(here);
    const { zoom } = await map.current!.projection();
    map.current?.animateTo({ latitude: here.latitude, longitude: here.longitude, zoom: Math.max(zoom, CLOSE_BY) });
  }

  return (
    <View style={[styles.fill, style]}>
      <Map {...props} ref={map} tilesUrl={settings.mapTilesUrl} position={useLastPosition()} />
      <IconButton
        icon="crosshairs-gps"
        label="My location"
        color={colors.textGray}
        onPress={goToPosition}
        style={[styles.position, { top: (props.topInset ?? 0) + 12 }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  position: {
    position: 'absolute',
    right: 16,
    borderRadius: 22,
    backgroundColor: colors.white,
    boxShadow: '0px 1px 5px rgba(0, 0, 0, 0.35)',
  },
});
