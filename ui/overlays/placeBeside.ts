import { within } from '#/core/values/within';

type Size = { width: number; height: number };
export type Box = Size & { x: number; y: number };

/** Where a menu goes: under its button and flush with its right end, above when only there is room, never outside. */
export function placeBeside(button: Box, menu: Size, room: Box) {
  const below = button.y + button.height;
  const above = button.y - menu.height;
  const lowest = room.y + room.height - menu.height;
  const rightmost = room.x + room.width - menu.width;
  return {
    left: within(button.x + button.width - menu.width, room.x, rightmost),
    top: within(below > lowest && above >= room.y ? above : below, room.y, lowest),
  };
}
