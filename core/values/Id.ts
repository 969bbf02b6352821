/** The server sends the id of one and the same record as a number here and as a text there. */
export type Id = string | number;
