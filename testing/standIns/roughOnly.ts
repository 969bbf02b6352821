import type { position } from '#/platform/position';

/** The position of a phone whose user allows only the approximate one. */
export const roughOnly: typeof position = async ({ precise } = {}) =>
  precise ? 'rough' : { latitude: 22.786266, longitude: 71.8847836, accuracy: 2000 };
