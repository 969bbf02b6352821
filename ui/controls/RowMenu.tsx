import { type MenuItems, PopUpMenu } from '#/ui/overlays/PopUpMenu';
import { colors } from '#/ui/theme/colors';
import { IconButton } from './IconButton';

type Props = {
  /** What the row is called: the button is "Menu of …" to a screen reader. */
  of: string;
  items: MenuItems;
};

/** The three dots of a row and their menu. With nothing to offer they are pale and open nothing. */
export function RowMenu({ of, items }: Props) {
  const color = items.some(Boolean) ? colors.textGray : colors.grey;
  return (
    <PopUpMenu items={items}>
      {open => <IconButton icon="dots-vertical" label={`Menu of ${of}`} color={color} onPress={open} />}
    </PopUpMenu>
  );
}
