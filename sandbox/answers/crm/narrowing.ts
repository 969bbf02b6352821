/** Whether a filter of a request lets a value through. An empty one lets everything through. */
export const fits = (wanted: string | undefined, value: unknown) => !wanted || wanted === String(value);

/** Whether any of these values holds a search text. */
export const holds = (search = '', ...values: (string | number | null | undefined)[]) =>
  values.some(value =>
    String(value ?? '')
      .toLowerCase()
      .includes(search.trim().toLowerCase()),
  );
