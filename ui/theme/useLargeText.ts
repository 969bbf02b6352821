import { useWindowDimensions } from 'react-native';

/** Whether the user has enlarged the letters so much that a crowded row needs another layout. */
export const useLargeText = () => useWindowDimensions().fontScale > 1.1;
