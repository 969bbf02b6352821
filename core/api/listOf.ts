/** A list as the server sends it: an empty one may come as null, "", {} or not at all. Read it with `listOf`. */
export type ServerList<Row> = readonly (Row | null)[] | '' | null | undefined;

/** A reply as it really comes: each of its lists, however deep, is a `ServerList`. */
export type Served<Reply> = Reply extends readonly (infer Row)[]
  ? ServerList<Served<NonNullable<Row>>>
  : Reply extends object
    ? { [Field in keyof Reply]: Served<Reply[Field]> }
    : Reply;

/** The rows of a list of the server, without those that are null. Whatever is no list has none. */
export const listOf = <Row>(list: ServerList<Row>): Row[] =>
  Array.isArray(list) ? list.filter(row => row !== null && row !== undefined) : [];

/** Whether a part of a reply is filled. For nothing the server sends null, "", [] or {}. */
export const holdsAnything = (part: unknown) =>
  Boolean(part) && (typeof part !== 'object' || Object.keys(part!).length > 0);
