/** The ids without this one when it is among them, and otherwise with it at the end. */
export const toggled = (ids: string[], id: string) =>
  ids.includes(id) ? ids.filter(other => other !== id) : [...ids, id];
