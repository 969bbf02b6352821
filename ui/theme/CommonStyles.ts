import { Dimensions, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { colors } from './colors';
import { fontSize } from './fontSize';
import { getResponsiveFontSize } from './responsive';

/** The application's two faces. */
export const fonts = { regular: 'sans_pro_regular', bold: 'sans_pro_bold' } as const;

const { width, height } = Dimensions.get('window');
const share = (percent: number) => (width * percent) / 100;

function text(size: number, face: keyof typeof fonts, more?: TextStyle): TextStyle {
  return { fontSize: size, fontFamily: fonts[face], color: colors.BlackText, ...more };
}

const tight: TextStyle = { includeFontPadding: false };

function shadow(color: string, x: number, y: number, opacity: number, blur: number): ViewStyle {
  const alpha = Math.round(opacity * 255)
    .toString(16)
    .padStart(2, '0');
  const full = color.length === 4 ? color.replace(/[0-9a-f]/gi, digit => digit + digit) : color;
  return { boxShadow: `${x}px ${y}px ${blur}px ${full}${alpha}` };
}

const actionButton: ViewStyle = {
  borderRadius: 30,
  borderWidth: 1,
  width: '50%',
  alignSelf: 'center',
  padding: '3%',
  marginHorizontal: '10%',
  alignItems: 'center',
  justifyContent: 'center',
};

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
  containerSmallHeading: text(fontSize.noDataFoundSize, 'bold'),
  containerMediumHeading: text(fontSize.containerMediumHeadingSize, 'bold'),
  categoryText: text(fontSize.regularSize, 'regular', { textAlign: 'center' }),
  BottomSheetFlatListText: text(fontSize.activeTextInputTitle, 'regular'),
  buttonTextStyle: text(fontSize.titleSize, 'bold', { color: colors.background }),
  radioLabel: text(fontSize.smallSize, 'regular', { color: colors.radioLabelColor, marginRight: 10 }),
  RBtextHeadingStyle: text(getResponsiveFontSize(12), 'bold', { color: '#808080', marginVertical: 6 }),

  parentContainer: { flex: 1, backgroundColor: colors.windowBackground, padding: '2%' },
  /** What scrolls on a page: its margins, and the room between its cards. */
  mainBody: { flexGrow: 1, padding: 16, gap: 12 },
  card: {
    backgroundColor: colors.background,
    borderRadius: 12,
    padding: '2.1%',
    margin: '2.1%',
    justifyContent: 'center',
    ...shadow(colors.BlackText, 0, 2, 0.25, 2),
  },
  cardsheet: {
    backgroundColor: colors.background,
    justifyContent: 'flex-end',
    ...shadow(colors.BlackText, 2, 2, 0.25, 2),
  },
  cardCircle: {
    flex: 1,
    backgroundColor: colors.background,
    borderRadius: 20,
    padding: 5,
    alignItems: 'center',
    ...shadow(colors.BlackText, 1, 2, 0.2, 4),
  },
  rowView: { flexDirection: 'row', alignItems: 'center', marginVertical: 4, marginHorizontal: 6 },
  sectionRowStyle: { flexDirection: 'row', alignItems: 'center', width: '100%', marginVertical: 10 },
  iconContainer: { flex: 1, flexDirection: 'row', justifyContent: 'space-between', alignSelf: 'flex-end' },
  SeparatorLine: { height: 1, width: '100%', backgroundColor: 'lightgrey', marginVertical: 5 },
  SearchBar: { marginBottom: 10, marginHorizontal: 10, backgroundColor: colors.background },
  bottomLoader: { backgroundColor: 'rgba(0, 0, 0, 0.0)' },

  activeButtonStyle: {
    ...actionButton,
    backgroundColor: colors.primary,
    borderColor: colors.primary,
    marginVertical: 8,
    ...shadow(colors.black, 0, 2, 0.25, 4),
  },
  disabledButtonStyle: {
    ...actionButton,
    backgroundColor: colors.buttonBgDisableColor,
    borderColor: colors.buttonBgDisableColor,
    marginVertical: '5%',
    ...shadow(colors.black, 0, 1, 0.25, 1),
  },
  activeCartButtonStyle: {
    ...actionButton,
    backgroundColor: colors.white,
    borderColor: colors.grey,
    marginVertical: '5%',
    ...shadow(colors.black, 0, 2, 0.25, 1),
  },
  FloatingActionButton: {
    position: 'absolute',
    bottom: 50,
    right: 20,
    width: 50,
    height: 50,
    borderRadius: 25,
    backgroundColor: colors.primary,
    alignItems: 'center',
    justifyContent: 'center',
    ...shadow(colors.black, 0, 3, 0.3, 6),
  },

  backImg: { width: share(4.5), height: share(4.5) },
  categoryImg: { width: share(8), height: share(8), position: 'absolute', marginHorizontal: 8 },
  categoryImgBg: {
    width: share(12),
    height: share(12),
    position: 'absolute',
    backgroundColor: colors.editTextDisableBackgroundColor,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Math.round(width + height) / 2,
    ...shadow('#000', 0, 2, 0.25, 2),
  },
  tick: { width: share(4), height: share(4), marginStart: share(6) },
  // The arrow of a section that opens and closes, in a box that doesn't grow with its row.
  upDownImage: { width: 24, height: 24, margin: 1, alignSelf: 'flex-end', tintColor: colors.upDownImgColor },

  radioGroup: { flexDirection: 'row', backgroundColor: colors.white, padding: 4 },
  radioButton: { flexDirection: 'row', alignItems: 'center' },
  checkboxContainer: { flexDirection: 'row', alignItems: 'center', marginTop: 10 },
});

/** Hides the ring that a browser draws around the focus. A phone knows no style "none", and logs an error for it. */
export const noOutline = { outlineStyle: 'solid', outlineWidth: 0 } as const;
