import { defineScreens } from '#/core/screens';
import { CustomWebView } from './CustomWebView';

/** The screens that belong to no single feature. */
export const sharedScreens = defineScreens({
  CustomWebView: { header: 'bar', component: () => CustomWebView },
});

declare module '#/core/screens' {
  interface ScreenParams {
    CustomWebView: { webUrl: string; title: string };
  }
}
