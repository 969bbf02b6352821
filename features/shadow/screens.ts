import { defineScreens } from '#/core/navigation/screens';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
import { ShadowAnalysisUnityView } from './ShadowAnalysisUnityView';
import { ShadowAnalysisUpdated } from './ShadowAnalysisUpdated';

export const shadowScreens = defineScreens({
  ShadowAnalysisUpdated: { title: 'ShadowAnalysis', header: 'bar', component: () => ShadowAnalysisUpdated },
  ShadowAnalysisUnityView: { title: 'Shadow Analysis', header: 'bar', component: () => ShadowAnalysisUnityView },
});

declare module '#/core/navigation/screens' {
  interface ScreenParams {
    ShadowAnalysisUpdated: StageScreenParams<'PROJECT_ID'>;
    ShadowAnalysisUnityView: object | undefined;
  }
}
