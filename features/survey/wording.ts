import type { Wording } from '#/core/api/tell';
import { whyNoDatabase } from '#/platform/databasePool';

export const SOMTHING_WENT_WRONG = 'Somthing went wrong';

/** A refusal speaks for itself. */
export const whenFailed: Wording = { failed: SOMTHING_WENT_WRONG };

/** Photos that go up after their form: only what went wrong is said. */
export const photoWording: Wording = { ok: null, refused: SOMTHING_WENT_WRONG, failed: SOMTHING_WENT_WRONG };

/** Photos wait in the saved surveys only when the device has `noted` the server's yes to their survey. */
export const photosLeftText = (noted: boolean) =>
  `Some photos have not been sent. They ${noted ? 'wait in your saved surveys' : 'must be sent before you leave this page'}.`;

export const NOT_STORED = `This could not be saved on the device. ${whyNoDatabase} Please try again.`;
