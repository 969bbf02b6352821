import type { Choice } from '#/ui/choices/choices';

/** A filter as the server describes it, with what the user has chosen written into it. */
export type ServerFilterGroup = {
  /** The request field that carries the value, in lower case. */
  key: string;
  label_title: string;
  label_hint?: string;
  /** 0: a typed number; 1: one of the options; 2: a date. */
  field_type: number | string;
  option?: (Choice & { isSelected?: boolean })[];
  text?: string;
};

export type SelectedFilter = { id: string | number; key: string };

export const isSet = ({ option, text }: ServerFilterGroup) =>
  Boolean(option?.some(({ isSelected }) => isSelected) || text?.trim());

/** What is chosen, in the order of the groups. */
export const selectedIn = (groups: ServerFilterGroup[]): SelectedFilter[] =>
  groups.flatMap(({ key, option = [], text }) => [
    ...option.filter(({ isSelected }) => isSelected).map(({ id }) => ({ id, key })),
    ...(text?.trim() ? [{ id: text, key }] : []),
  ]);

export const withNothingChosen = (groups: ServerFilterGroup[]): ServerFilterGroup[] =>
  groups.map(group => ({
    ...group,
    text: '',
    option: group.option?.map(option => ({ ...option, isSelected: false })),
  }));

/** A tap on an option takes it in place of the others, or takes it back. */
export const withOption = (group: ServerFilterGroup, index: number): ServerFilterGroup => ({
  ...group,
  option: group.option?.map((option, place) => ({ ...option, isSelected: place === index && !option.isSelected })),
});
