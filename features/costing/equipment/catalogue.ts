/*
 * Reads the catalogue in two steps: the categories with their bare item codes at first, and the
 * details of a single item when its code is picked. Of the details just the item itself reaches
 * the caller, who has to handle undefined but no error.
 */
import type { ServerList } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { SOMETHING_WENT_WRONG, tell, toast } from '#/core/api/tell';
import { useOnReply } from '#/core/api/useOnReply';
import { useServerRecord } from '#/core/api/useServerRecord';
import type { Id } from '#/core/values/Id';
import type { Figure } from '../commercial/costing';

export type CommercialCategory = { id: Id; name?: string; item_code_detail?: ServerList<{ item_code?: string }> };

export type ItemCodeDetail = {
  makeid?: Id;
  make_name?: string;
  item_name?: string;
  item_description?: string;
  rating?: Figure;
  hsncode?: Figure;
  /** The unit price. */
  rate?: Figure;
  unit_of_measure?: Id;
  unit_of_measure_name?: string;
};

/** The company's equipment by category. */
export function useCatalogue() {
  const catalogue = useServerRecord<{ msg?: string; result?: CommercialCategory[] }>(
    'getCommercialCategory',
    { random: 'oacgm' },
    { isList: true },
  );
  useOnReply(catalogue, ({ msg }) => toast(msg));
  return catalogue;
}

/** What the catalogue knows of an item. When there is nothing, the user has been told why. */
export async function itemDetail(item_code: string) {
  const outcome = await send<{ msg?: string; result?: ItemCodeDetail }>('getItemCodeDetail', { item_code });
  if (!tell(outcome)) return;
  const { result, msg } = outcome.reply;
  // tell has let the reply through, yet it holds neither an item nor a message, so a general error
  // is shown in their place.
  if (!result && !msg) toast(SOMETHING_WENT_WRONG);
  // A null result becomes undefined too, so "no item" has one form for callers.
  return result || undefined;
}
