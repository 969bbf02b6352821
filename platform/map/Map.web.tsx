/*
 * Shows the map in a browser with Leaflet. The first layout of the box creates the map, and
 * putting it into state starts the effects that attach events, tiles and a fit that came too
 * early. Polygons, lines and circles all go to one `ShapeLayer`, which is also asked which polygon
 * a tap has hit, while each marker is a component of its own. The helpers of `leafletCamera`
 * account for `topInset` whenever the view is read or set.
 */
import 'leaflet/dist/leaflet.css';
import L from 'leaflet';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { cameraNow, cameraOn, cameraOnRegion, moveTo, placeOf, projectionNow, regionNow } from './leafletCamera';
import { LeafletMarker } from './LeafletMarker';
import { ShapeLayer } from './shapes';
import { snapshotOf } from './snapshot';
import type { Camera, MapHandle, MapProps, Place, Region } from './types';
import { useViewChange, usualView } from './useViewChange';

export function Map(props: MapProps) {
  const {
    view = usualView,
    mapType = 'standard',
    topInset = 0,
    markers = [],
    polygons = [],
    lines = [],
    circles = [],
    position,
    tilesUrl,
    ref,
  } = props;
  const box = useRef<View & HTMLElement>(null);
  const [map, setMap] = useState<L.Map>();
  // One layer serves the component for its whole life. Until it is added to the map it merely
  // keeps the shapes it is given.
  const [shapes] = useState(() => new ShapeLayer());

  function fitBox() {
    if (map) map.invalidateSize();
    else if (!box.current!.hasChildNodes()) create(); // the box can change twice before the map is known
  }

  function create() {
    const made = L.map(box.current!, {
      attributionControl: false,
      zoomControl: false,
      doubleClickZoom: false, // two quick taps are two points
      minZoom: 3,
      maxZoom: 22,
    });
    // The helpers used here read only the map's size, so they work before it has a view. With the
    // view set first, the shape layer finds a pixel origin when it is added and draws.
    moveTo(
      made,
      'latitudeDelta' in view ? cameraOnRegion(made, view, topInset) : { zoom: 15, heading: 0, ...view },
      topInset,
      false,
    );
    setMap(made.addLayer(shapes));
  }

  function animateTo(to: Partial<Camera> | Region) {
    if (map)
      moveTo(
        map,
        'latitudeDelta' in to ? cameraOnRegion(map, to, topInset) : { ...cameraNow(map, topInset), ...to },
        topInset,
        true,
      );
  }
  // Before the map's first report, which must not name a view that is already replaced.
  useViewChange(view, animateTo, map !== undefined);

  // Effect events see the newest props and inset, so the listeners below can stay attached for as
  // long as the map lives.
  const report = useEffectEvent((settled: L.Map) => props.onRegionChange?.(regionNow(settled, topInset)));
  const start = useEffectEvent(() => props.onRegionChangeStart?.());
  const press = useEffectEvent((place: Place) => {
    // The shapes are a mere canvas without elements to click, so each tap is tested against the
    // polygons first and reaches the map's own handler only when none takes it.
    const polygon = shapes.polygonAt(place);
    if (polygon) polygon.onPress?.();
    else props.onPress?.(place);
  });
  const hold = useEffectEvent((place: Place) => props.onLongPress?.(place));
  useEffect(() => {
    if (!map) return;
    map.on('movestart', () => start());
    map.on('moveend', () => report(map));
    map.on('click', ({ latlng }) => press(placeOf(latlng)));
    map.on('contextmenu', ({ latlng }) => hold(placeOf(latlng)));
    // The view was set before these listeners existed, so the first region has to be reported by
    // hand.
    report(map);
    // Leaflet's timer would finish a zoom on the removed map, and throw.
    return () => void Object.assign(map, { _animatingZoom: false }).remove();
  }, [map]);

  useEffect(() => {
    if (!map) return;
    map.getContainer().style.background = mapType === 'satellite' ? '#98997a' : '#f5f3ee'; // until the tiles are there
    // Leaflet fills the placeholders of the URL from these options, `style` among them. Tiles
    // requested without `crossOrigin` would taint the snapshot's canvas, and the browser would
    // refuse to export it.
    const tiles = L.tileLayer(tilesUrl, {
      style: mapType,
      maxZoom: 22,
      crossOrigin: 'anonymous',
    } as L.TileLayerOptions).addTo(map);
    return () => void tiles.remove();
  }, [map, mapType, tilesUrl]);

  useEffect(() => shapes.show({ polygons, lines, circles }), [shapes, polygons, lines, circles]);

  // The map is made only once its box has a size.
  const early = useRef<Parameters<MapHandle['fitTo']>>(undefined);
  function fitTo(places: Place[], margin = 0) {
    // A parent may ask for a fit before the first layout. The latest such call is kept and
    // repeated by `fitLate` once the map is in state.
    if (!map) early.current = [places, margin];
    else if (places.length) moveTo(map, cameraOn(map, places, topInset, margin), topInset, true);
  }
  const fitLate = useEffectEvent(() => early.current && fitTo(...early.current));
  useEffect(() => {
    if (map) fitLate();
  }, [map]);

  // Without a dependency list the handle is renewed with each render, so its functions see the
  // current `map` and `topInset`.
  useImperativeHandle(ref, (): MapHandle => ({
    animateTo,
    fitTo,
    projection: async () => projectionNow(map!, topInset),
    snapshot: () => snapshotOf(map!, shapes),
  }));

  // The inner box gets no children from React: Leaflet fills it, and `fitBox` takes an empty box
  // as the sign that no map has been made yet.
  return (
    <View style={[styles.map, props.style]}>
      <View ref={box} testID="map" aria-label="Map" style={styles.map} onLayout={fitBox} />
      {map && position && (
        <LeafletMarker map={map} marker={{ id: 'position', at: position, icon: <View style={styles.position} /> }} />
      )}
      {map && markers.map(marker => <LeafletMarker key={marker.id} map={map} marker={marker} />)}
    </View>
  );
}

const styles = StyleSheet.create({
  // A layer of its own: Leaflet numbers its parts by the hundred and would lie over the app's controls.
  map: { flex: 1, zIndex: 0 },
  position: {
    width: 18,
    height: 18,
    borderRadius: 9,
    borderWidth: 3,
    borderColor: '#fff',
    backgroundColor: '#1a73e8',
    boxShadow: '0 0 6px rgba(0,0,0,0.4)',
  },
});
