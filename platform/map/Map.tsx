/*
 * Shows the phone's map through react-native-maps and gives the parent a handle to move it,
 * measure it and take its picture. Camera moves pass through `onceReady`, which holds the latest
 * one back until the native map reports that it is ready. The view's size lives in a ref that
 * `onLayout` fills, so fits and projections use the last layout without causing a render. Polygons
 * and markers are memoised by object, so a new array with the same entries renders none of them
 * again.
 */
import { type ComponentRef, memo, type ReactNode, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Image, Platform, StyleSheet, Text, View } from 'react-native';
import MapView, { Circle, type MapMarkerProps, Marker, Polygon, Polyline, PROVIDER_GOOGLE } from 'react-native-maps';
import { inTime } from '#/platform/inTime';
import { labelStyle } from './labelStyle';
import { cameraOver, cornersOf, projectionOf, type Size } from './projection';
import type { Camera, MapHandle, MapMarker, MapPolygon, MapProps, Place, Region } from './types';
import { useViewChange, usualView } from './useViewChange';

/**
 * Circles and lines share this number, so a polygon lies beneath them as long as its own `zIndex`
 * is lower.
 */
const ABOVE_POLYGONS = 1000;
const PATIENCE = 10_000;

export function Map(props: MapProps) {
  const {
    view = usualView,
    topInset = 0,
    markers = [],
    polygons = [],
    lines = [],
    circles = [],
    onPress,
    onLongPress,
    ref,
  } = props;
  const map = useRef<MapView>(null);
  // It is 0 by 0 until the first layout; a fit of places that lie apart would come out at zoom 0
  // then.
  const size = useRef<Size>({ width: 0, height: 0 });

  /** The part of the view that no other controls cover. */
  const openSize = (margin = 0) => ({
    width: size.current.width - 2 * margin,
    height: size.current.height - topInset - 2 * margin,
  });

  // The phone's map forgets where it's sent before it is ready.
  const ready = useRef(false);
  // There is room for one move: of several asked for before the map is ready, only the last is
  // carried out.
  const early = useRef<() => void>(undefined);
  function onceReady(move: () => void) {
    if (ready.current) move();
    else early.current = move;
  }
  function getReady() {
    // This has to be set before the waiting move runs. A waiting `fitTo` calls `animateTo`, which
    // asks `onceReady` again; with the flag still false it would only be stored once more, and
    // then cleared below.
    ready.current = true;
    early.current?.();
    early.current = undefined;
  }

  const animateTo = (to: Partial<Camera> | Region) =>
    onceReady(() => {
      // A region is turned into a camera by fitting its two opposite corners into the open part,
      // which also turns the map north. A partial camera goes on as it is.
      const { latitude, longitude, ...rest } = 'latitudeDelta' in to ? cameraOver(cornersOf(to), openSize()) : to;
      // Compared with undefined because 0 is a valid latitude and longitude. The centre is sent
      // only when both are given, so a change of zoom or heading alone leaves the place out.
      const isPlace = latitude !== undefined && longitude !== undefined;
      map.current?.animateCamera({ ...(isPlace && { center: { latitude, longitude } }), ...rest }, { duration: 500 });
    });
  useViewChange(view, animateTo);

  useImperativeHandle(ref, (): MapHandle => ({
    animateTo,
    // The size is read when the move runs, not when it is asked for. In a view of 400 by 800 with
    // a top inset of 100 and a margin of 20, the places have to fit into 360 by 660. An empty list
    // moves nothing, since it has no bounds to fit.
    fitTo: (places, margin = 0) => onceReady(() => places.length && animateTo(cameraOver(places, openSize(margin)))),
    async projection() {
      const { center, zoom = 0, heading } = await map.current!.getCamera();
      // The camera's centre stands in the middle of the padded area, as `mapPadding` carries the
      // same inset. In a view 800 high with an inset of 100 that is y = 100 + 700 / 2 = 450.
      return projectionOf(
        { ...center, zoom, heading },
        { x: size.current.width / 2, y: topInset + openSize().height / 2 },
      );
    },
    async snapshot() {
      // A map that is covered or still loading may never answer.
      const picture = await inTime(takePicture(map.current!), PATIENCE);
      if (!picture) throw new Error('the map made no picture in time');
      return picture;
    },
  }));

  // The initial region or camera counts only for the first showing; later values of `view` arrive
  // through `useViewChange`.
  return (
    <MapView
      ref={map}
      testID="map"
      provider={PROVIDER_GOOGLE}
      style={[styles.map, props.style]}
      onLayout={({ nativeEvent }) => void (size.current = nativeEvent.layout)}
      {...('latitudeDelta' in view
        ? { initialRegion: view }
        : { initialCamera: { center: view, zoom: view.zoom ?? 15, heading: view.heading ?? 0, pitch: 0 } })}
      mapType={props.mapType}
      userInterfaceStyle="light"
      mapPadding={{ top: topInset, right: 0, bottom: 0, left: 0 }}
      showsUserLocation={props.position !== undefined}
      showsMyLocationButton={false}
      showsCompass
      pitchEnabled={false}
      toolbarEnabled={false}
      zoomControlEnabled={false}
      moveOnMarkerPress={false}
      poiClickEnabled={false}
      onMapReady={getReady}
      // The map also reports what a marker or a polygon has already taken.
      onPress={({ nativeEvent }) => (nativeEvent.action ?? 'press') === 'press' && onPress?.(nativeEvent.coordinate)}
      onLongPress={({ nativeEvent }) => onLongPress?.(nativeEvent.coordinate)}
      onRegionChangeStart={props.onRegionChangeStart}
      onRegionChangeComplete={(region, { isGesture }) => props.onRegionChange?.(region, isGesture)}
    >
      {polygons.map(
        (polygon, index) => polygon.points.length > 2 && <OnePolygon key={keyOf(polygon, index)} polygon={polygon} />,
      )}
      {circles.map((circle, index) => (
        <Circle
          key={index}
          center={circle.centre}
          radius={circle.radius}
          strokeColor={circle.stroke}
          fillColor={circle.fill}
          zIndex={ABOVE_POLYGONS}
        />
      ))}
      {lines.map(
        (line, index) =>
          line.points.length > 0 && (
            <Polyline
              key={index}
              coordinates={line.points}
              strokeColor={line.color}
              strokeWidth={line.width}
              zIndex={ABOVE_POLYGONS}
            />
          ),
      )}
      {markers.map(marker => (
        <OneMarker key={marker.id} marker={marker} />
      ))}
    </MapView>
  );
}

async function takePicture(map: MapView) {
  const uri = await map.takeSnapshot({ format: 'png', quality: 0.8, result: 'file' });
  // The size is read from the finished file, because the layout counts in density-independent
  // points and not in the picture's pixels.
  return { uri, ...(await Image.getSize(uri)) };
}

/**
 * Numbers go by the identity of the array, so points changed in place keep their number. The weak
 * map lets an entry go together with its array.
 */
const pointsNumbers = new WeakMap<Place[], number>();
let lastNumber = 0;

/** On iOS a polygon follows its points only when their number changes, and vanishes when it moves among the others. */
function keyOf({ id, points }: MapPolygon, index: number) {
  if (Platform.OS !== 'ios') return id ?? index;
  if (!pointsNumbers.has(points)) pointsNumbers.set(points, ++lastNumber);
  // A polygon "a" may have the key "a 1" and, with a new points array, "a 2", so React removes the
  // old one and mounts another. The id or index in front keeps two polygons apart that share one
  // array.
  return `${id ?? index} ${pointsNumbers.get(points)}`;
}

/**
 * The comparison is by the polygon object itself: one that is altered in place isn't rendered
 * again.
 */
const OnePolygon = memo(function OnePolygon({ polygon }: { polygon: MapPolygon }) {
  const { id, points, stroke, strokeWidth, fill, zIndex, onPress } = polygon;
  return (
    <Polygon
      testID={id}
      coordinates={points}
      strokeColor={stroke}
      strokeWidth={strokeWidth}
      fillColor={fill}
      zIndex={zIndex}
      tappable={!!onPress}
      onPress={event => {
        event.stopPropagation(); // on iOS it would reach the map as a plain press at 0°, 0°
        onPress?.();
      }}
    />
  );
});

const OneMarker = memo(function OneMarker({ marker }: { marker: MapMarker }) {
  const { id, at, title, description, color, icon, anchor, label, draggable, onPress, onDragStart, onDrag, onDragEnd } =
    marker;
  const place = (act?: (place: Place) => void) => (event: { nativeEvent: { coordinate: Place } }) =>
    act?.(event.nativeEvent.coordinate);
  // While the map moves the marker with the finger, a place that comes from here would pull it back.
  const [start, setStart] = useState<Place>();
  // The label is a marker of its own and takes `at` directly, so during a drag it follows the
  // places the parent sets, while the dragged marker keeps its frozen coordinate.
  return (
    <>
      <Pictured
        look={icon}
        testID={id}
        coordinate={start ?? at}
        title={title}
        description={description}
        pinColor={color}
        anchor={anchor ?? (icon && { x: 0.5, y: 0.5 })}
        draggable={draggable}
        onPress={onPress}
        onDragStart={() => {
          setStart(at);
          onDragStart?.();
        }}
        onDrag={place(onDrag)}
        onDragEnd={place(end => {
          // Clearing this lets `at` decide again. State that the handler sets at once is rendered
          // together with it, so the marker goes straight to its new place.
          setStart(undefined);
          onDragEnd?.(end);
        })}
      >
        {icon}
      </Pictured>
      {label && (
        <Pictured look={label} coordinate={at} anchor={{ x: 0.5, y: 1 }} onPress={onPress}>
          <View style={styles.labelPlace}>
            <Text style={labelStyle}>{label}</Text>
          </View>
        </Pictured>
      )}
    </>
  );
});

/** The map shows a picture of the marker's content. It has to be taken again when the content is new, and only then. */
function Pictured({ look, children, ...props }: MapMarkerProps & { look: ReactNode }) {
  const marker = useRef<ComponentRef<typeof Marker>>(null);
  // Undefined at first, which equals the look of a marker without an icon: an ordinary pin is
  // never tracked.
  const [taken, setTaken] = useState<ReactNode>();
  useEffect(() => {
    const timer = setTimeout(() => {
      if (Platform.OS === 'android') marker.current?.redraw(); // `tracksViewChanges` alone redraws nothing there
      setTaken(look);
    }, 400);
    // A look that is replaced within the 400 ms must not be marked as taken, so its timer is
    // dropped and the wait starts again.
    return () => clearTimeout(timer);
  }, [look]);
  // Tracking goes on until the current look has been taken. Labels are compared as text, icons by
  // element, so an icon created in each render would start this over each time.
  return (
    <Marker {...props} ref={marker} tracksViewChanges={look !== taken}>
      {/* Android sizes the picture by the first view that isn't flattened; an empty one would hide an ordinary pin. */}
      {children && <View collapsable={false}>{children}</View>}
    </Marker>
  );
}

const styles = StyleSheet.create({
  map: { flex: 1 },
  labelPlace: { paddingBottom: 14 },
});
