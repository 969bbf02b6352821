/** An entry to choose, as the server names it: its text stands under one of three names. */
export type Choice = { id: string | number; text?: string; name?: string; value?: string };

export const textOf = (choice: Choice) => choice.text ?? choice.name ?? choice.value ?? '';

/** Ids arrive as numbers or texts. An empty one is no choice. */
export const sameId = (one?: string | number | null, other?: string | number | null) =>
  one !== undefined && one !== null && one !== '' && String(one) === String(other);

export const choiceOf = (choices: Choice[], id?: string | number | null) =>
  choices.find(choice => sameId(choice.id, id));

/** The entries whose text contains the search text, in any case. */
export function matching<Entry extends Choice>(choices: Entry[], search: string) {
  const wanted = search.trim().toLowerCase();
  return wanted ? choices.filter(choice => textOf(choice).toLowerCase().includes(wanted)) : choices;
}
