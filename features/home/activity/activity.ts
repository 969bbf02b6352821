import type { IconName } from '#/ui/controls/Icon';

/** A stage that someone has completed on a project. */
export type LatestActivityEntry = {
  /** The project's. */
  id: string | number;
  name: string;
  stage: string;
  stage_icon_id: number;
  stage_done_by: string;
  modified_time: string;
};

// Numbered like the items of the project dashboard.
const stageIcons: Partial<Record<number, IconName>> = {
  1: 'card-account-details-outline',
  2: 'file-chart-outline',
  4: 'file-check-outline',
  5: 'comment-text-outline',
  7: 'account-check-outline',
  8: 'home-search-outline',
  9: 'currency-inr',
  10: 'scale-balance',
  11: 'file-sign',
  12: 'file-document-edit-outline',
  13: 'hammer-wrench',
  14: 'flash-outline',
  15: 'receipt-text-outline',
  16: 'cash-multiple',
  19: 'calendar-clock-outline',
  20: 'truck-delivery-outline',
  21: 'face-agent',
  22: 'information-outline',
  23: 'floor-plan',
  24: 'file-send-outline',
  25: 'note-text-outline',
  26: 'application-outline',
  27: 'chart-line',
};

/** The icon of a stage number; any other value, a text too, stands for the project as a whole. */
export const getStageIcon = (stage: unknown): IconName =>
  (typeof stage === 'number' ? stageIcons[stage] : undefined) ?? 'information-outline';
