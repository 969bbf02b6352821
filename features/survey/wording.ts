import type { Wording } from '#/core/api/tell';

export const SOMTHING_WENT_WRONG = 'Somthing went wrong';

/** A refusal speaks for itself. */
export const whenFailed: Wording = { failed: SOMTHING_WENT_WRONG };

/** Photos that go up after their form: only what went wrong is said. */
export const photoWording: Wording = { ok: null, refused: SOMTHING_WENT_WRONG, failed: SOMTHING_WENT_WRONG };

export const PHOTOS_WAIT = 'Some photos have not been sent. They wait in your saved surveys.';

export const NOT_STORED = 'This could not be saved on the device. Please try again.';
