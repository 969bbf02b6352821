import { useEffect, useState } from 'react';
import { decodePolyline } from '#/core/geo/directions';
import { placeIn } from '#/core/geo/placeIn';
import type { ScreenProps } from '#/core/navigation/screens';
import type { Place } from '#/ui/map/MapView';
import { type Pin, RoadMap } from '../RoadMap';
import type { RouteMapParams } from './plan';

const SLIDE_IN = 500; // milliseconds until the screen stands still

const pinsOf = (route: RouteMapParams): Pin[] => [
  {
    name: route.startPoint,
    address: route.startAddress,
    latitude: route.latitudeStart,
    longitude: route.longitudeStart,
    color: '#008000',
  },
  ...route.sortedData.map(stop => ({ ...stop, color: 'yellow' })),
  {
    name: route.endPoint,
    address: route.endAddress,
    latitude: route.latitudeEnd,
    longitude: route.longitudeEnd,
    color: 'red',
  },
];

/** A route on the map while it is being planned. */
export function RouteMap({ route: { params } }: ScreenProps<'RouteMap'>) {
  const [line, setLine] = useState<Place[]>();
  useEffect(() => {
    const timer = setTimeout(() => setLine(decodePolyline(params.routePolyLine)), SLIDE_IN);
    return () => clearTimeout(timer);
  }, [params.routePolyLine]);

  const start = placeIn(params.latitudeStart, params.longitudeStart);
  return <RoadMap pins={line ? pinsOf(params) : []} around={start} line={line} metres={params.distance} />;
}
