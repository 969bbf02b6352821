import { defineScreens } from '#/core/screens';
import { ProjectInformation } from './ProjectInformation';

export const projectsScreens = defineScreens({
  ProjectInformation: { title: 'Project Information', header: 'bar', component: () => ProjectInformation },
});

declare module '#/core/screens' {
  interface ScreenParams {
    ProjectInformation: { projectId: string | number; permissions?: unknown };
  }
}
