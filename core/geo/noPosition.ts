import type { NoPosition } from '#/platform/position';

/** Why the device's position is missing, in the user's words. */
export const noPosition: Record<NoPosition, string> = {
  denied: 'The app is not allowed to use your location.',
  rough: "The app needs your precise location. Allow it in the phone's settings.",
  unavailable: 'Your location could not be found. Check that location is switched on.',
};
