import type { ReactElement, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Camera, Place, Point, Projection, Region } from './projection';

export type { Camera, Place, Point, Projection, Region };

export type MapMarker = {
  id: string;
  at: Place;
  /** What the marker is; shown above it, with the description, when it's pressed. */
  title?: string;
  description?: string;
  /** The color of the pin, for a marker without an icon. */
  color?: string;
  /** Best a constant: a new element is drawn anew. */
  icon?: ReactElement;
  /** The point of the icon that stands on the place, in shares of its width and height; its middle if not given. */
  anchor?: Point;
  /** A few words that always stand above the place, such as a length. */
  label?: string;
  draggable?: boolean;
  onPress?: () => void;
  onDragStart?: () => void;
  /** Each place that the marker passes. */
  onDrag?: (place: Place) => void;
  onDragEnd?: (place: Place) => void;
};

export type MapPolygon = {
  id?: string;
  points: Place[];
  stroke?: string;
  strokeWidth?: number;
  fill?: string;
  /** A polygon lies over those of a lower number; 0 if not given. */
  zIndex?: number;
  /** Without it a tap goes through to the map. */
  onPress?: () => void;
};

export type MapLine = { points: Place[]; color: string; width: number };

/** The radius is in metres. */
export type MapCircle = { centre: Place; radius: number; stroke?: string; fill?: string };

/** Where a map looks: by its middle and scale, or by its middle and extent. */
export type MapFrame = (Place & Partial<Camera>) | Region;

export type MapProps = {
  /** Where the map looks at first. When another view is given, the map moves there. */
  view?: MapFrame;
  mapType?: 'standard' | 'satellite';
  /** How much of the top lies under other controls: the map's middle is the middle of the rest. */
  topInset?: number;
  /** Only entries that are new objects are drawn anew. */
  markers?: MapMarker[];
  polygons?: MapPolygon[];
  lines?: MapLine[];
  circles?: MapCircle[];
  /** Where the device is, once that is known. */
  position?: Place;
  /** A tap beside every marker and every polygon that takes taps itself. */
  onPress?: (place: Place) => void;
  onLongPress?: (place: Place) => void;
  onRegionChangeStart?: () => void;
  /** The map has come to rest, moved by a finger or not. A browser's map can't tell. */
  onRegionChange?: (region: Region, byFinger?: boolean) => void;
  /** The pictures of a browser's map; the phone's own map needs none. */
  tilesUrl: string;
  ref?: Ref<MapHandle>;
  style?: StyleProp<ViewStyle>;
};

export type MapHandle = {
  /** Moves the map; what isn't given stays as it is. */
  animateTo: (view: Partial<Camera> | Region) => void;
  /** Shows all these places, with a margin around them. */
  fitTo: (places: Place[], margin?: number) => void;
  /** Where places stand on the view at this moment: one wait for any number of conversions. */
  projection: () => Promise<Projection>;
  /** A PNG file of what the map shows. */
  snapshot: () => Promise<{ uri: string; width: number; height: number }>;
};
