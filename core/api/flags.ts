/** For flags that an operation defines as "equals 1": the number, not the text. */
export const isOne = (value: unknown) => value === 1;

/** For flags that come as the number 1 or as the text "1". */
export const saysOne = (value: unknown) => value === 1 || value === '1';

/** For values that an operation defines as "set": anything present, "0" included. */
export const isSet = (value: unknown) => Boolean(value);

/** For rights: on when it holds something other than 0. */
export const isOn = (value: unknown) => Boolean(value) && value !== '0';
