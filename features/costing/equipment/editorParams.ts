/*
 * Packs a costing, a mode and the chosen line, if there is one, into the params of the line
 * editor. additionalData is worked out from the mode, so a caller can't pass two that disagree.
 */
import type { ServerList } from '#/core/api/listOf';
import type { Id } from '#/core/values/Id';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
import type { Choice } from '#/ui/choices/choices';
import type { CommercialCosting, Equipment, Figure } from '../commercial/costing';

/**
 * Modes 2 and 4 give additionalData 1, modes 1 and 3 give 0.
 */
export const editorModes = { newItem: 1, newAdditional: 2, editItem: 3, editAdditional: 4 } as const;
export type EditorMode = (typeof editorModes)[keyof typeof editorModes];

/** What the line editor is given of its costing. */
export type EditorParams = StageScreenParams<'PROJECT_ID'> & {
  isFrom: EditorMode;
  additionalData: 0 | 1;
  epcType?: Id;
  /** In kW. */
  projectCapacity?: Figure;
  /** The line to change. */
  equipment?: Equipment;
  /**
   * For an additional item, lineValues checks the saved tax type against this list and takes the
   * usual one when it isn't there.
   */
  taxType?: ServerList<Choice>;
  discountType?: ServerList<Choice>;
  /**
   * Turns the unit id of a saved line into the text that is shown.
   */
  unitOfMeasurementDropDown?: ServerList<Choice>;
};

export const editorParams = (
  project: StageScreenParams<'PROJECT_ID'>,
  costing: CommercialCosting,
  isFrom: EditorMode,
  equipment?: Equipment,
): EditorParams => ({
  ...project,
  isFrom,
  additionalData: isFrom === editorModes.newAdditional || isFrom === editorModes.editAdditional ? 1 : 0,
  epcType: costing.epc_type,
  projectCapacity: costing.pv_capacity,
  equipment,
  taxType: costing.Taxtype,
  discountType: costing.Discounttype,
  unitOfMeasurementDropDown: costing.unitofmeasuremnt,
});
