import { useUser } from '#/core/store/useStore';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { dashboardMenu } from './menus';
import { TileGrid } from './TileGrid';
import { openTile, type TileId, tiles } from './tiles';

const byTitle = (one: TileId, other: TileId) =>
  tiles[one].title.localeCompare(tiles[other].title, undefined, { numeric: true, sensitivity: 'base' });

/** Every feature that the user is offered, by its title. */
export function MenuScreen() {
  const user = useUser();
  const viewer = { user, basic: null };
  const ids = user ? [...dashboardMenu(viewer)].sort(byTitle) : [];
  return (
    <Screen>
      <Card>
        <TileGrid ids={ids} columns={4} onPress={id => void openTile(id, viewer, 'menu')} />
      </Card>
    </Screen>
  );
}
