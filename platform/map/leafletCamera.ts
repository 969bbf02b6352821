/*
 * Translates between Leaflet's view and the app's cameras and regions. Reading asks Leaflet which
 * place lies under a pixel of its container; writing uses `projectionOf` to find the place that
 * Leaflet must have at its own centre. No state is kept here, and only `moveTo` changes the map.
 */
import L from 'leaflet';
import { cameraOver, cornersOf, type Place, type Point, projectionOf } from './projection';
import type { Camera, Region } from './types';

// Leaflet counts from the middle of its box; the app from the middle of what no other controls cover.

export const placeOf = ({ lat, lng }: L.LatLng): Place => ({ latitude: lat, longitude: lng });
export const latLng = ({ latitude, longitude }: Place) => L.latLng(latitude, longitude);

/**
 * In a box 800 high with an inset of 100 this is y = 450, which is 50 below Leaflet's own middle.
 */
const middleOf = (map: L.Map, topInset: number): Point => ({
  x: map.getSize().x / 2,
  y: (map.getSize().y + topInset) / 2,
});

export function cameraNow(map: L.Map, topInset: number): Camera {
  const { x, y } = middleOf(map, topInset);
  return { ...placeOf(map.containerPointToLatLng([x, y])), zoom: map.getZoom(), heading: 0 };
}

export const projectionNow = (map: L.Map, topInset: number) =>
  projectionOf(cameraNow(map, topInset), middleOf(map, topInset));

export function regionNow(map: L.Map, topInset: number): Region {
  const { x, y } = map.getSize();
  const { latitude, longitude } = cameraNow(map, topInset);
  const [northWest, southEast] = [map.containerPointToLatLng([0, topInset]), map.containerPointToLatLng([x, y])];
  return {
    latitude,
    longitude,
    latitudeDelta: northWest.lat - southEast.lat,
    longitudeDelta: southEast.lng - northWest.lng,
  };
}

/** The closest whole zoom that shows all places: between whole ones the pictures of the map blur. */
export function cameraOn(map: L.Map, places: Place[], topInset: number, margin = 0): Camera {
  const { x, y } = map.getSize();
  const camera = cameraOver(places, { width: x - 2 * margin, height: y - topInset - 2 * margin });
  // A fit at 16.8 becomes 16; rounding up to 17 would push the outer places off the view.
  return { ...camera, zoom: Math.floor(camera.zoom) };
}

export const cameraOnRegion = (map: L.Map, region: Region, topInset: number) =>
  cameraOn(map, cornersOf(region), topInset);

export function moveTo(map: L.Map, camera: Camera, topInset: number, animate: boolean) {
  const { x, y } = map.getSize();
  // With the camera's place wanted at y = 450 of 800, this is the place that then stands at y =
  // 400, which `setView` expects.
  const centre = projectionOf(camera, middleOf(map, topInset)).placeAt({ x: x / 2, y: y / 2 });
  map.setView(latLng(centre), camera.zoom, { animate });
}
