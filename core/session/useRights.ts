import { isOn } from '#/core/api/flags';
import type { Permissions } from '#/core/store/records';

/** What the user may do on a screen. Without permissions handed over nothing is restricted. */
export function useRights(permissions?: Permissions | null) {
  const may = (right: unknown) => !permissions || isOn(right);
  const canAdd = may(permissions?.CANADD);
  const canEdit = may(permissions?.CANEDIT);
  return { canRead: may(permissions?.CANREAD), canAdd, canEdit, canWrite: canAdd || canEdit, canDelete: canEdit };
}
