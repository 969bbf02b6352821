import { act, fireEvent, screen } from '@testing-library/react-native';
import type { Place, Region } from '#/platform/map/projection';

const at = (coordinate: Place) => ({ nativeEvent: { coordinate } });
const fire = (testID: string, event: string, ...data: unknown[]) =>
  act(async () => void fireEvent(screen.getByTestId(testID), event, ...data));

/** What a finger does to the map of the open screen. */
export const finger = {
  tapMap: (place: Place) => fire('map', 'press', at(place)),
  async moveMap(region: Region) {
    await fire('map', 'regionChangeStart');
    await fire('map', 'regionChangeComplete', region, { isGesture: true });
  },
  /** A marker or a polygon by its id. */
  tap: (id: string) => fire(id, 'press', { stopPropagation() {} }),
  async drag(id: string, to: Place) {
    await fire(id, 'dragStart', at(to));
    await fire(id, 'drag', at(to));
    await fire(id, 'dragEnd', at(to));
  },
};
