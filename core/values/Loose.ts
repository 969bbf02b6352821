/** A single value of the server: a text or a number, whichever it likes, and null or missing when empty. */
export type Loose = string | number | null | undefined;
