import { defineScreens } from '#/core/navigation/screens';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
import { notAvailableYet } from '#/ui/page/NotAvailableYet';

export const shadowScreens = defineScreens({
  ShadowAnalysisUpdated: { title: 'ShadowAnalysis', header: 'bar', component: notAvailableYet },
  ShadowAnalysisUnityView: { title: 'Shadow Analysis', header: 'bar', component: notAvailableYet },
});

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    ShadowAnalysisUpdated: StageScreenParams<'PROJECT_ID'>;
    ShadowAnalysisUnityView: object | undefined;
  }
}
