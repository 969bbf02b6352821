import type { Examples } from './Examples';
import type { OpenedAs } from './OpenedAs';

export const account = {
  ResetPasswordScreen: { SCREEN_DATA: { email: 'meera@home.example' } },
  VerifyScreen: { SCREEN_DATA: { ScreenName: 'LoginScreen', mobile: '9000000001' } },
} satisfies Examples;

export const openedAs: OpenedAs = {
  OnBoarding: 'guest',
  LoginScreen: 'guest',
  LoginWithEmail: 'guest',
  AdminLoginScreen: 'guest',
  SignUpScreen: 'guest',
  VerifyScreen: 'guest',
  ForgotPasswordScreen: 'guest',
  ResetPasswordScreen: 'guest',
};
