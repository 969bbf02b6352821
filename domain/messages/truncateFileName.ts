/** A document's name as it fits under its icon. */
export const truncateFileName = (name = '') =>
  name.includes('.') ? `${name.slice(0, 10)}... .${name.slice(-3)}` : name;
