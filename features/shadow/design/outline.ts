import { meanOf } from '#/core/geo/geodesy';
import type { Place } from '#/platform/map/projection';

/** A corner of an outline, or the middle of the edge that begins at it. */
export type Handle = { kind: 'corner' | 'midpoint'; index: number };

/** The corners under the user's finger: of a roof that is being drawn, or of a stored one. */
export type Outline = {
  corners: Place[];
  /** The one handle that can be dragged. */
  held?: Handle;
  /** The last tap was on a handle; the next one on the map only lets go. */
  isMarkerSelected?: boolean;
};

export const noOutline: Outline = { corners: [] };

export const isHeld = ({ held }: Outline, { kind, index }: Handle) => held?.kind === kind && held.index === index;

export const addCorner = (outline: Outline, place: Place): Outline => ({
  ...outline,
  corners: [...outline.corners, place],
});

export const removeLastCorner = (outline: Outline): Outline => ({ ...outline, corners: outline.corners.slice(0, -1) });

export const toggleHandle = (outline: Outline, handle: Handle): Outline => ({
  ...outline,
  held: isHeld(outline, handle) ? undefined : handle,
  isMarkerSelected: true,
});

/** Whether a tap on this handle makes a ring of an outline that is being drawn. */
export const canClose = ({ corners }: Outline, { kind, index }: Handle) =>
  kind === 'corner' && index === 0 && corners.length > 2;

export const letGo = (outline: Outline): Outline => ({ ...outline, isMarkerSelected: false });

/** A corner goes where it is dragged; a midpoint becomes a new corner there. */
export function moveHandle(outline: Outline, { kind, index }: Handle, place: Place): Outline {
  const at = kind === 'corner' ? index : index + 1;
  const corners = [...outline.corners.slice(0, at), place, ...outline.corners.slice(index + 1)];
  return { ...outline, corners, held: { kind: 'corner', index: at } };
}

/** The middle of each edge; from three corners on, also of the one that closes the ring. */
export const midpointsOf = ({ corners }: Outline) =>
  corners
    .slice(0, corners.length > 2 ? undefined : -1)
    .map((corner, index) => meanOf([corner, corners[index + 1] ?? corners[0]!]));
