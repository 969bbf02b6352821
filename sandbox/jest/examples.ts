import type { ScreenName, ScreenParams } from '#/core/screens';

type NeedsParams = { [Name in ScreenName as undefined extends ScreenParams[Name] ? never : Name]: ScreenParams[Name] };

/** Parameters with which the screens that need some can be opened. */
export const examples: NeedsParams = {
  CustomWebView: { webUrl: 'http://localhost:8090/pages/terms', title: 'Terms' },
  Remarks: { PROJECT_ID: 4711 },
};
