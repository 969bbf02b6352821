const ID = /id$|^isInquiry$/i;
const NEW_OR_STORED = /^(mode$|is_?edit)/i;
const CHOICE = /^selected|^coWorker$/; // what the user picked for the open screen

/** The record that a parameter names: by its id, as a new one in place of a stored one, or handed over whole. */
function recordIn(name: string, value: unknown) {
  if (ID.test(name) || NEW_OR_STORED.test(name)) return value;
  return !CHOICE.test(name) && typeof value === 'object' && value && 'id' in value ? value.id : undefined;
}

/**
 * Whether these parameters are about another project, lead or row than those of an open screen. That screen must not
 * get them: it holds what was entered for its own record, and would save it into the other.
 */
export function namesAnotherRecord(given: object = {}, open: object = {}) {
  return Object.entries(given).some(([name, value]) => {
    const record = recordIn(name, value);
    const shown = recordIn(name, (open as Record<string, unknown>)[name]);
    return record !== undefined && String(record ?? '') !== String(shown ?? '');
  });
}
