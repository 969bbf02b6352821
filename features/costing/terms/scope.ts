import { listOf, type ServerList } from '#/core/api/listOf';
import { asText, textsOf } from '#/core/values/conversions';
import type { Choice } from '#/ui/choices/choices';

const names = ['category_value', 'title', 'description', 'scope_value'] as const;

/** One entry of the scope of work. It names its category and its scope by their texts, not by their ids. */
export type ScopeItem = Record<(typeof names)[number], string>;

export type ScopeRecord = {
  scope_details?: ServerList<Partial<ScopeItem>>;
  dropdownvalues?: { category?: ServerList<Choice>; scope?: ServerList<Choice> };
};

export const blankItem = textsOf(names, undefined);

/** A project without a scope starts with one blank entry. */
export function itemsOf({ scope_details }: ScopeRecord) {
  const items = listOf(scope_details).map(item => textsOf(names, item));
  return items.length ? items : [blankItem];
}

/** The id of the first choice with that text, or "". */
export const idOfText = (choices: ServerList<Choice>, text: string) =>
  asText(listOf(choices).find(choice => choice.text === text)?.id);

/** The whole list as it is saved, blank entries included. */
export const scopeOfWork = (items: ScopeItem[], { dropdownvalues }: ScopeRecord) =>
  JSON.stringify(
    items.map(item => ({
      para_category_id: idOfText(dropdownvalues?.category, item.category_value),
      item_name: item.title,
      item_description: item.description,
      para_scope_id: idOfText(dropdownvalues?.scope, item.scope_value),
    })),
  );
