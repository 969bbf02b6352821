import { getResponsiveFontSize } from './responsive';

export const fontSize = {
  extraSmallSize: getResponsiveFontSize(10),
  smallSize: getResponsiveFontSize(12),
  activeTextInputTitle: getResponsiveFontSize(12),
  mediumSize: getResponsiveFontSize(13),
  regularSize: getResponsiveFontSize(14),
  InActiveTextInputTitle: getResponsiveFontSize(14),
  titleSize: getResponsiveFontSize(16),
  extraLargeSize: getResponsiveFontSize(18),
} as const;
