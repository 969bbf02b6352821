/*
 * Paints the tiles, then the shapes, then the markers onto a fresh canvas, the order in which they
 * lie on the screen, and returns it as a PNG with its size in device pixels. Tiles and markers are
 * placed by their boxes on the page, shapes by the layer's own drawing.
 */
import type L from 'leaflet';
import type { ShapeLayer } from './shapes';

/** A picture of the browser's map, put together from its tiles, its shapes and its markers. */
export async function snapshotOf(map: L.Map, shapes: ShapeLayer) {
  const box = map.getContainer();
  await allTiles(box);
  const canvas = document.createElement('canvas');
  canvas.width = box.clientWidth * window.devicePixelRatio;
  canvas.height = box.clientHeight * window.devicePixelRatio;
  const context = canvas.getContext('2d')!;
  // From here on all drawing counts in CSS pixels, as the boxes on the page and the shapes do.
  context.scale(window.devicePixelRatio, window.devicePixelRatio);

  const { left, top } = box.getBoundingClientRect();
  for (const tile of box.querySelectorAll<HTMLImageElement>('img.leaflet-tile-loaded')) {
    const place = tile.getBoundingClientRect();
    // Rounded to whole pixels, since fractions could leave fine seams between neighbouring tiles.
    context.drawImage(tile, Math.round(place.left - left), Math.round(place.top - top), place.width, place.height);
  }
  shapes.drawOn(context);
  // `drawElement` uses page positions as they are, so the box's corner is taken off here. Tiles
  // and shapes already count from that corner and have to be drawn before this.
  context.translate(-left, -top);
  for (const marker of map.getPane('markerPane')!.children) drawElement(context, marker as HTMLElement);

  const file = await new Promise<Blob | null>(done => canvas.toBlob(done, 'image/png'));
  if (!file) throw new Error('the browser made no picture of the map');
  // The URL keeps the file in memory until it is revoked or the page is closed.
  return { uri: URL.createObjectURL(file), width: canvas.width, height: canvas.height };
}

/** Waits for pictures on their way, but not for ever: without a network some never come. */
async function allTiles(box: HTMLElement) {
  // After four seconds the picture is made with the tiles that have arrived.
  const latest = Date.now() + 4000;
  while (box.querySelector('img.leaflet-tile:not(.leaflet-tile-loaded)') && Date.now() < latest) {
    await new Promise(done => setTimeout(done, 50));
  }
}

/** Draws boxes, icons and one-line texts, of which markers are made. */
function drawElement(context: CanvasRenderingContext2D, element: HTMLElement) {
  const look = getComputedStyle(element);
  const { left, top, width, height } = element.getBoundingClientRect();
  const border = parseFloat(look.borderTopWidth);
  context.beginPath();
  // A stroke lies half on each side of its path, so the path is moved inwards by half the border.
  // A box 18 wide with a border of 3 gets a path from 1.5 to 16.5, and the stroke ends exactly at
  // its edges. The top border stands for all four sides.
  context.roundRect(
    left + border / 2,
    top + border / 2,
    Math.max(0, width - border),
    Math.max(0, height - border),
    parseFloat(look.borderTopLeftRadius),
  );
  context.fillStyle = look.backgroundColor;
  context.fill();
  if (border) {
    context.strokeStyle = look.borderTopColor;
    context.lineWidth = border;
    context.stroke();
  }
  // Children come after their parent's box and so lie over it.
  for (const child of element.childNodes) {
    if (child instanceof HTMLElement) drawElement(context, child);
    if (!(child instanceof Text)) continue;
    // A text node has no box of its own to ask for; a range around it gives one.
    const range = document.createRange();
    range.selectNode(child);
    const line = range.getBoundingClientRect();
    context.font = `${look.fontWeight} ${look.fontSize} ${look.fontFamily}`;
    context.fillStyle = look.color;
    context.textBaseline = 'middle';
    context.fillText(child.data, line.left, line.top + line.height / 2);
  }
}
