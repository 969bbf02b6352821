import { useEffect, useRef } from 'react';
import type { MapFrame } from './types';

/** The view of a map that is given none: the middle of Gujarat. */
export const usualView: MapFrame = { latitude: 22.7796, longitude: 71.8835, zoom: 12 };

/** Moves the map when it's given another view, not when it's given the same one in a new object. */
export function useViewChange(view: MapFrame, animateTo: (view: MapFrame) => void, hasMap = true) {
  const wanted = JSON.stringify(view);
  const shown = useRef(wanted);
  useEffect(() => {
    // A browser's map is made late, and a view that came meanwhile isn't shown yet.
    if (!hasMap || wanted === shown.current) return;
    shown.current = wanted;
    animateTo(view);
  });
}
