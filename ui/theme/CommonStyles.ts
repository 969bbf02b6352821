import { StyleSheet, type TextStyle } from 'react-native';
import { colors } from './colors';
import { fontSize } from './fontSize';

/** The application's two faces. */
export const fonts = { regular: 'sans_pro_regular', bold: 'sans_pro_bold' } as const;

function text(size: number, face: keyof typeof fonts, more?: TextStyle): TextStyle {
  return { fontSize: size, fontFamily: fonts[face], color: colors.BlackText, ...more };
}

const tight: TextStyle = { includeFontPadding: false };

export const CommonStyles = StyleSheet.create({
  extraSmall: text(fontSize.extraSmallSize, 'regular', tight),
  extraSmallBold: text(fontSize.extraSmallSize, 'bold', tight),
  small: text(fontSize.smallSize, 'regular', tight),
  smallBold: text(fontSize.smallSize, 'bold', tight),
  medium: text(fontSize.mediumSize, 'regular', tight),
  regular: text(fontSize.regularSize, 'regular', tight),
  regularBold: text(fontSize.regularSize, 'bold', tight),
  highlighted: text(fontSize.regularSize, 'bold', { ...tight, color: colors.colorGreen }),
  title: text(fontSize.titleSize, 'regular', tight),
  titleBold: text(fontSize.titleSize, 'bold', { ...tight, fontWeight: '500' }),
  extraLarge: text(fontSize.extraLargeSize, 'regular', tight),
  extraLargeBold: text(fontSize.extraLargeSize, 'bold', tight),
  categoryText: text(fontSize.regularSize, 'regular', { textAlign: 'center' }),
  buttonTextStyle: text(fontSize.titleSize, 'bold', { color: colors.background }),

  /** What scrolls on a page: its margins, and the room between its cards. */
  mainBody: { flexGrow: 1, padding: 16, gap: 12 },
  SeparatorLine: { height: 1, width: '100%', backgroundColor: colors.inActiveBackground, marginVertical: 5 },
});

/** Hides the ring that a browser draws around the focus. A phone knows no style "none", and logs an error for it. */
export const noOutline = { outlineStyle: 'solid', outlineWidth: 0 } as const;
