import type { Permissions } from '#/core/store/records';
import type { Id } from '#/core/values/Id';

/** What a screen of one project is given: the project under the name that this screen reads, and the rights on it. */
export type StageScreenParams<Key extends 'PROJECT_ID' | 'projectId' | 'proj_id'> = Record<Key, Id> & {
  permissions?: Permissions;
};
