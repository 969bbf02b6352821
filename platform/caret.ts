/** A phone keeps it where the user types. */
export const keepCaretInPlace = () => {};
