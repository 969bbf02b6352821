import { type ComponentType, type ReactNode, type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import type { Camera, Region } from 'react-native-maps';

// Stands in for the phone's map: it keeps its camera, reports when it has come to rest, and takes pictures.

type Props = {
  ref?: Ref<unknown>;
  children?: ReactNode;
  initialCamera?: Camera;
  initialRegion?: Region;
  onLayout?: (event: object) => void;
  onMapReady?: () => void;
  onRegionChangeStart?: () => void;
  onRegionChangeComplete?: (region: Region, details: { isGesture: boolean }) => void;
};

const Host = 'MapView' as unknown as ComponentType<Props>;

const spanAt = (zoom = 15) => 360 / 2 ** zoom;

function MapView({ ref, children, ...props }: Props) {
  const camera = useRef<Camera>({
    pitch: 0,
    heading: 0,
    zoom: 15,
    ...props.initialCamera,
    center: props.initialCamera?.center ?? props.initialRegion!,
  });
  function settle() {
    const { center, zoom } = camera.current;
    const region = {
      latitude: center.latitude,
      longitude: center.longitude,
      latitudeDelta: spanAt(zoom),
      longitudeDelta: spanAt(zoom),
    };
    props.onRegionChangeComplete?.(region, { isGesture: false });
  }
  useEffect(() => {
    props.onLayout?.({ nativeEvent: { layout: { x: 0, y: 0, width: 412, height: 700 } } });
    props.onMapReady?.();
    settle();
    // oxlint-disable-next-line react/exhaustive-deps -- once, when it's laid out
  }, []);
  useImperativeHandle(ref, () => ({
    getCamera: async () => camera.current,
    takeSnapshot: async () => 'file:///cache/map.png',
    animateCamera(changes: Partial<Camera>) {
      camera.current = { ...camera.current, ...changes };
      props.onRegionChangeStart?.();
      settle();
    },
  }));
  function onRegionChangeComplete(region: Region, details: { isGesture: boolean }) {
    camera.current = { ...camera.current, center: region };
    props.onRegionChangeComplete?.(region, details);
  }
  return (
    <Host {...props} onRegionChangeComplete={onRegionChangeComplete}>
      {children}
    </Host>
  );
}

const MarkerHost = 'Marker' as unknown as ComponentType<object>;

/** Is told the id of each marker whose picture is taken anew. */
export const redrawn = jest.fn();

function Marker({ ref, ...props }: { ref?: Ref<unknown>; testID?: string }) {
  useImperativeHandle(ref, () => ({ redraw: () => redrawn(props.testID) }));
  return <MarkerHost {...props} />;
}

export const maps = {
  __esModule: true,
  default: MapView,
  PROVIDER_GOOGLE: 'google',
  Marker,
  Polygon: 'Polygon',
  Polyline: 'Polyline',
  Circle: 'Circle',
};
