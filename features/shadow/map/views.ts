import { Dimensions } from 'react-native';
import { type Camera, cameraOver, type Place } from '#/platform/map/projection';
import type { Plan } from '../design/plan';

/** Where the map stands while nothing tells it better. */
export const nowhere: Place = { latitude: 0, longitude: 0 };

export const closeTo = ({ latitude, longitude }: Place): Camera => ({ latitude, longitude, zoom: 20, heading: 0 });

const CLOSEST = 22; // a house fills the screen
const ABOVE_AND_BELOW = 280; // points of the window that the header, the date row and the tool bar take

/** The camera that shows the roofs of a plan, or its obstructions when it has nothing else. */
export function viewOver({ workAreas, obstructionShapes }: Plan): Camera | undefined {
  const places = (workAreas.length ? workAreas : obstructionShapes).flatMap(({ coordinates }) => coordinates);
  if (!places.length) return;
  const { width, height } = Dimensions.get('window');
  const camera = cameraOver(places, { width: width - 24, height: height - ABOVE_AND_BELOW }, CLOSEST);
  return { ...camera, zoom: Math.floor(camera.zoom) }; // between whole steps the pictures blur
}
