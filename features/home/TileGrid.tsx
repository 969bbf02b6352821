import { MenuTouchableIcon } from '#/ui/controls/MenuTouchableIcon';
import { Grid } from '#/ui/page/Grid';
import { type TileId, tiles } from './tiles';

type Props = {
  ids: TileId[];
  /** How many tiles stand side by side. */
  columns: number;
  onPress: (id: TileId) => void;
};

export const TileGrid = ({ ids, columns, onPress }: Props) => (
  <Grid columns={columns}>
    {ids.map(id => (
      <MenuTouchableIcon key={id} item={tiles[id]} onPress={() => onPress(id)} />
    ))}
  </Grid>
);
