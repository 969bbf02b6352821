import { listOf, type ServerList } from '#/core/api/listOf';
import { type FileRecord, fileOnServer } from '#/core/files/fileRecord';
import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { isQuantity } from './assignment';

export type ChecklistProgress = {
  id: Id;
  text?: string;
  quantity?: unknown;
  quantity_achieved?: unknown;
  /** 0 open; 1 completed by an administrator, 2 by somebody else. */
  status?: number | string | null;
  start_date?: string | null;
  end_date?: string | null;
  checklistimage?: string | null;
};

export type AssignedChecklistGroup = { id: Id; text?: string; checklist?: ServerList<ChecklistProgress> };

/** An activity while it is worked on: with its tick, and with what its photo field holds. */
export type HeldItem = ChecklistProgress & { checkBox?: boolean; checklistImage: FileRecord[] };

export const heldItemsOf = ({ checklist }: AssignedChecklistGroup) =>
  listOf(checklist).map((item): HeldItem => ({
    ...item,
    checklistImage: item.checklistimage ? [fileOnServer(item.checklistimage)] : [],
  }));

export const isOpen = ({ status }: ChecklistProgress) => !Number(status);
export const isCompleted = ({ status }: ChecklistProgress) => ['1', '2'].includes(asText(status));

/** What has been done may be left empty, but is otherwise a number. */
export const hasValidQuantity = (item: ChecklistProgress) =>
  isCompleted(item) || !asText(item.quantity_achieved) || isQuantity(item.quantity_achieved);

function statusOf(item: HeldItem, isAdmin: boolean) {
  if (item.checkBox) return isAdmin ? '1' : '2';
  return isOpen(item) ? '0' : item.status;
}

export const toFields = (project_id: string, items: HeldItem[], isAdmin: boolean) => ({
  project_id,
  checklist: JSON.stringify(
    items.map(item => ({
      projectchecklistId: String(item.id),
      start_date: asText(item.start_date),
      end_date: asText(item.end_date),
      status: statusOf(item, isAdmin),
      project_id,
      quantity: asText(item.quantity_achieved),
    })),
  ),
});
