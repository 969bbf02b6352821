import { getResponsiveFontSize } from './responsive';

export const fontSize = {
  extraSmallSize: getResponsiveFontSize(10),
  smallSize: getResponsiveFontSize(12),
  activeTextInputTitle: getResponsiveFontSize(12),
  mediumSize: getResponsiveFontSize(13),
  noDataFoundSize: getResponsiveFontSize(13),
  regularSize: getResponsiveFontSize(14),
  InActiveTextInputTitle: getResponsiveFontSize(14),
  containerMediumHeadingSize: getResponsiveFontSize(15),
  titleSize: getResponsiveFontSize(16),
  extraLargeSize: getResponsiveFontSize(18),
  XXLargeSize: getResponsiveFontSize(20),
} as const;
