import { act } from '@testing-library/react-native';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';

/** Draws a line on the open drawing or signature pad. */
export const drawStroke = () =>
  act(async () =>
    fireGestureHandler(getByGestureTestId('drawing'), [
      { x: 10, y: 10 },
      { x: 60, y: 40 },
      { x: 120, y: 20 },
    ]),
  );
