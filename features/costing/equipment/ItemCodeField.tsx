import { ChoiceField } from '#/ui/choices/ChoiceField';
import { choicesFrom } from '#/ui/choices/choices';
import { type CommercialCategory, type ItemCodeDetail, itemDetail } from './catalogue';

type Props = {
  category: CommercialCategory | undefined;
  value: string;
  /** Called once the item's details are there: a code never stands beside the details of another. */
  onChange: (code: string, item: ItemCodeDetail) => void;
};

/** Chooses an item of a category of the catalogue. */
export function ItemCodeField({ category, value, onChange }: Props) {
  async function choose(code: string) {
    const item = await itemDetail(code);
    if (item) onChange(code, item);
  }

  return (
    <ChoiceField
      label="Item Code"
      title="Item Code"
      choices={choicesFrom(category?.item_code_detail, 'item_code', 'item_code')}
      value={value}
      shown={value}
      onChange={code => void choose(code)}
    />
  );
}
