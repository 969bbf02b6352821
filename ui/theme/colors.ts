import { settings } from '#/core/config/settings';

export const colors = {
  primary: settings.primary,
  buttonBgDisableColor: settings.buttonBgDisableColor,
  windowBackground: settings.windowBackground,

  background: '#FFFFFF',
  white: '#FFFFFF',
  BlackText: '#000000',
  black: '#000000',
  // Readable on white in the sun, where `gray`, `error` and `colorBlue` are too light for words.
  textGray: '#5F6368',
  errorText: '#C62828',
  blueText: '#0B63B6',
  error: '#FF0000',
  colorRed: '#FF003B',
  colorGreen: '#189C14',
  lightGreen: '#90EE90',
  colorBlue: '#03A9F4',
  colorYellow: '#F9B120',
  grey: '#D3D3D3',
  gray: '#808080',
  lightGrey: '#999999',
  light_gray: '#F1F1F1',
  inActiveBackground: '#e8e8e8',
  editTextDisableBackgroundColor: '#F4F4F4',
  upDownImgColor: '#B2B2B2',
  light_skin: '#FFF3E7',
  messageSend: '#CBEBFC',
  messageReceived: '#E6E7E8',

  colorResidential: '#f57c00',
  colorIndustrial: '#7323DC',
  colorCommercial: '#138808',
  colorGovernment: '#C00000',
  colorAgriculture: '#93CDDD',
} as const;
