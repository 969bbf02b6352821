import { decimal, stripping } from '#/core/values/inputFilters';

// What both lead forms ask and say in the same way.

export const NO_LEAD = 'Failed to submit lead';

export const lettersAndDigits = stripping(/[^A-Za-z0-9\s]/);

/** Up to two decimals, and no point at the start. */
export const amountIn = decimal({ leadingPoint: false });
