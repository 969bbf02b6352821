import { Dimensions } from 'react-native';

/** Larger letters on a tablet. */
export const getResponsiveFontSize = (size: number) => (Dimensions.get('window').width < 600 ? size : size * 1.6);
