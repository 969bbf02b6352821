import type { TextStyle } from 'react-native';

/** The words of a marker, on a phone's map and on the browser's. */
export const labelStyle: TextStyle = {
  paddingHorizontal: 5,
  paddingVertical: 1,
  borderRadius: 4,
  backgroundColor: 'rgba(0,0,0,0.6)',
  color: '#fff',
  fontSize: 12,
};
