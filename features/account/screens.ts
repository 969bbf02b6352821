import { defineScreens } from '#/core/navigation/screens';
import type { CodeData } from './codes';
import { AreaOfOperationScreen } from './company/AreaOfOperationScreen';
import { CompanyDetailsScreen } from './company/CompanyDetailsScreen';
import { CompanyProfileScreen } from './company/CompanyProfileScreen';
import { MilestoneSetupScreen } from './company/MilestoneSetupScreen';
import { CustomerProfile } from './CustomerProfile';
import { AboutUs } from './information/AboutUs';
import { CallSupport } from './information/CallSupport';
import { Faq } from './information/Faq';
import { FinancialIncentivesScreen } from './information/FinancialIncentivesScreen';
import { TermsAndCondition } from './information/TermsAndCondition';
import { Training } from './information/Training';
import { OnBoarding } from './onBoarding/OnBoarding';
import { AdminLoginScreen } from './signIn/AdminLoginScreen';
import { ForgotPasswordScreen } from './signIn/ForgotPasswordScreen';
import { LoginScreen } from './signIn/LoginScreen';
import { LoginWithEmail } from './signIn/LoginWithEmail';
import { ResetPasswordScreen } from './signIn/ResetPasswordScreen';
import { SignUpScreen } from './signIn/SignUpScreen';
import { VerifyScreen } from './signIn/VerifyScreen';
import { MaintenanceScreen } from './start/MaintenanceScreen';
import { Splash } from './start/Splash';

export const accountScreens = defineScreens({
  Splash: { header: 'none', component: () => Splash },
  MaintenanceScreen: { header: 'none', component: () => MaintenanceScreen },
  OnBoarding: { header: 'none', component: () => OnBoarding },
  LoginScreen: { header: 'none', component: () => LoginScreen },
  VerifyScreen: { header: 'none', component: () => VerifyScreen },
  LoginWithEmail: { header: 'none', component: () => LoginWithEmail },
  AdminLoginScreen: { header: 'none', component: () => AdminLoginScreen },
  SignUpScreen: { header: 'none', component: () => SignUpScreen },
  ForgotPasswordScreen: { header: 'none', component: () => ForgotPasswordScreen },
  ResetPasswordScreen: { header: 'none', component: () => ResetPasswordScreen },
  CustomerProfile: { title: 'User Profile', header: 'bar', component: () => CustomerProfile },
  CallSupprt: { title: 'Call Support', header: 'plain', component: () => CallSupport },
  TermsAndCondition: { title: 'Terms & Condition', header: 'bar', component: () => TermsAndCondition },
  AboutUs: { header: 'none', component: () => AboutUs },
  Faq: { header: 'none', component: () => Faq },
  FinancialIncentivesScreen: {
    title: 'Financial Incentives',
    header: 'bar',
    component: () => FinancialIncentivesScreen,
  },
  Training: { header: 'bar', component: () => Training },
  CompanyProfileScreen: { title: 'Company Profile', header: 'bar', component: () => CompanyProfileScreen },
  CompanyDetailsScreen: { title: 'Company Details', header: 'bar', component: () => CompanyDetailsScreen },
  AreaOfOperationScreen: { title: 'Area of Operation', header: 'bar', component: () => AreaOfOperationScreen },
  MilestoneSetupScreen: { title: 'Milestone Setup', header: 'bar', component: () => MilestoneSetupScreen },
});

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    Splash: undefined;
    MaintenanceScreen: { maintenanceMsg?: string } | undefined;
    OnBoarding: undefined;
    LoginScreen: undefined;
    VerifyScreen: { SCREEN_DATA: CodeData };
    LoginWithEmail: undefined;
    AdminLoginScreen: undefined;
    SignUpScreen: undefined;
    ForgotPasswordScreen: undefined;
    ResetPasswordScreen: { SCREEN_DATA: { email: string } };
    CustomerProfile: undefined;
    CallSupprt: undefined;
    TermsAndCondition: undefined;
    AboutUs: undefined;
    Faq: undefined;
    FinancialIncentivesScreen: undefined;
    Training: undefined;
    CompanyProfileScreen: undefined;
    CompanyDetailsScreen: undefined;
    AreaOfOperationScreen: undefined;
    MilestoneSetupScreen: undefined;
  }
}
