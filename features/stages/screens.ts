import { defineScreens } from '#/core/screens';
import { Remarks } from './Remarks';

export const stagesScreens = defineScreens({
  Remarks: { header: 'bar', backLabel: true, component: () => Remarks },
});

declare module '#/core/screens' {
  interface ScreenParams {
    Remarks: { PROJECT_ID: string | number };
  }
}
