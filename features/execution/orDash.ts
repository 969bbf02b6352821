import { asText } from '#/core/values/conversions';

/** A value of the server to show: a dash for nothing and for the number 0. */
export const orDash = (value: unknown) => asText(value || '') || '-';
