import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { distanceBetween } from '#/core/geo/geodesy';
import { log } from '#/core/log';
import type { MapHandle, Place, Region } from '#/ui/map/MapView';
import type { Plan } from '../design/plan';
import type { Shadows } from '../design/shadows';
import { closeTo, nowhere, viewOver } from './views';

const PAUSE = 120; // milliseconds in which the map draws what it was given, or begins to move
const MOST_PAUSES = 40;

const pause = () => new Promise(done => setTimeout(done, PAUSE));
const facesNorth = async (map: MapHandle) => Math.abs((((await map.projection()).heading + 180) % 360) - 180) < 0.5;

/** Where the map of a design looks, and the pictures of it. */
export function useCamera(plan: Plan, devicePosition: Place | undefined, hasBegun: boolean) {
  const ref = useRef<MapHandle>(null);
  const [view, setView] = useState(() => viewOver(plan) ?? closeTo(devicePosition ?? nowhere));
  const isLost = useRef(distanceBetween(view, nowhere) === 0);
  const isMoving = useRef(false);

  // The device's position may come late: by then the map may show a roof, or the user has moved it or begun to draw.
  const findWay = useEffectEvent((place: Place) => {
    if (isLost.current && !hasBegun) setView(closeTo(place));
  });
  useEffect(() => {
    if (devicePosition) findWay(devicePosition);
  }, [devicePosition]);

  // The shadows for a picture are shown in place of the design's own, which so stay as they are.
  const [posed, pose] = useState<Shadows>();
  const drawn = useRef(posed);
  useEffect(() => {
    drawn.current = posed;
  }, [posed]);

  async function pictureAtRest(map: MapHandle, shadows: Shadows) {
    if (!(await facesNorth(map))) map.animateTo({ heading: 0 });
    // Ready before a pause and after it; a map that never says so is taken as it is.
    for (let ready = 0, pauses = 0; pauses < MOST_PAUSES; pauses++) {
      ready = drawn.current === shadows && !isMoving.current && (await facesNorth(map)) ? ready + 1 : 0;
      if (ready === 2) break;
      await pause();
    }
    return (await map.snapshot()).uri;
  }

  return {
    /** For the map. */
    props: {
      ref,
      view,
      onRegionChangeStart: () => void (isMoving.current = true),
      onRegionChange(region: Region) {
        isMoving.current = false;
        if (distanceBetween(region, nowhere) > 10) isLost.current = false;
      },
    },
    posed,
    /** The address of a picture with north up and these shadows, which stay on the map until `endPose`. */
    takePicture(shadows: Shadows) {
      pose(shadows);
      return pictureAtRest(ref.current!, shadows).catch(() => void log('the map made no picture'));
    },
    endPose: () => pose(undefined),
  };
}
