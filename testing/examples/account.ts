import type { Examples } from './Examples';

export const account = {
  ResetPasswordScreen: { SCREEN_DATA: { email: 'meera@home.example' } },
  VerifyScreen: { SCREEN_DATA: { ScreenName: 'LoginScreen', mobile: '9000000001' } },
} satisfies Examples;
