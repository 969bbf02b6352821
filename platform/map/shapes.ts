/*
 * Draws polygons, lines and circles on one canvas in Leaflet's overlay pane and finds the polygon
 * under a place. `show` replaces the whole set; the map's events then cause a fresh drawing,
 * except during a zoom animation, which only transforms the finished canvas. Drawing, hit testing
 * and the snapshot share `pixelAt`, so a tap is judged by the same outlines that are seen. The
 * layer has to be on a map before places can be converted.
 */
import L from 'leaflet';
import { type Place, type Point, worldAt } from './projection';
import type { MapCircle, MapLine, MapPolygon } from './types';

type Shapes = { polygons: MapPolygon[]; lines: MapLine[]; circles: MapCircle[] };
type PixelAt = (place: Place) => Point;

const EARTH = 40_075_017; // metres around

/**
 * Sorts a copy, as the array belongs to the caller. The sort is stable, so of two polygons with
 * equal numbers the later one lies on top.
 */
const byHeight = (polygons: MapPolygon[]) => [...polygons].sort((a, b) => (a.zIndex ?? 0) - (b.zIndex ?? 0));

function trace(context: CanvasRenderingContext2D, points: Point[]) {
  context.beginPath();
  // After `beginPath` the first `lineTo` only sets the starting point, so no `moveTo` is needed.
  for (const { x, y } of points) context.lineTo(x, y);
}

function paint(context: CanvasRenderingContext2D, { fill, stroke, strokeWidth = 1 }: Omit<MapPolygon, 'points'>) {
  if (fill) {
    context.fillStyle = fill;
    context.fill();
  }
  // A width of 0 has to be caught here: a canvas ignores that value and would stroke with the
  // width set before.
  if (stroke && strokeWidth) {
    context.strokeStyle = stroke;
    context.lineWidth = strokeWidth;
    context.stroke();
  }
}

function drawShapes(context: CanvasRenderingContext2D, { polygons, lines, circles }: Shapes, pixelAt: PixelAt) {
  context.lineJoin = 'round';
  for (const polygon of byHeight(polygons)) {
    if (polygon.points.length < 3) continue; // the phone's map draws none either
    trace(context, polygon.points.map(pixelAt));
    context.closePath();
    paint(context, polygon);
  }
  for (const { centre, radius, ...look } of circles) {
    const { x, y } = pixelAt(centre);
    // The radius in degrees of longitude, which cover less ground away from the equator. At
    // latitude 60 the cosine is 0.5, so 100 m are about 0.0018° instead of 0.0009°. The distance
    // in x to the place that far east is then the radius on the canvas.
    const degrees = (radius * 360) / EARTH / Math.cos((centre.latitude * Math.PI) / 180);
    context.beginPath();
    context.arc(x, y, pixelAt({ ...centre, longitude: centre.longitude + degrees }).x - x, 0, 2 * Math.PI);
    paint(context, look);
  }
  for (const { points, color, width } of lines) {
    trace(context, points.map(pixelAt));
    paint(context, { stroke: color, strokeWidth: width });
  }
}

/** The polygon that takes a tap: the topmost one there that answers taps. */
function polygonUnder({ x, y }: Point, polygons: MapPolygon[], pixelAt: PixelAt) {
  const contains = (corners: Point[]) =>
    corners.reduce((inside, a, n) => {
      const b = corners.at(n - 1)!;
      return a.y > y !== b.y > y && x < a.x + ((b.x - a.x) * (y - a.y)) / (b.y - a.y) ? !inside : inside;
    }, false);
  // The order runs from bottom to top, hence the search from the end. Polygons without `onPress`
  // are passed over, so one that lies beneath them can still take the tap.
  return byHeight(polygons).findLast(({ points, onPress }) => onPress && contains(points.map(pixelAt)));
}

/**
 * All shapes of a map on one canvas, drawn anew with each change: hundreds of small polygons follow a
 * finger, and the picture of the map is made in the same way.
 */
export class ShapeLayer extends L.Layer {
  private shapes: Shapes = { polygons: [], lines: [], circles: [] };
  private canvas = L.DomUtil.create('canvas', 'leaflet-zoom-animated');

  show(shapes: Shapes) {
    this.shapes = shapes;
    // Before the layer is on a map there is nothing to draw on; `onAdd` makes up for it.
    if (this._map) this.draw();
  }

  polygonAt = (place: Place) => polygonUnder(this.pixelAt(place), this.shapes.polygons, this.pixelAt);

  /** Draws the shapes as they stand on the view. */
  drawOn(context: CanvasRenderingContext2D) {
    drawShapes(context, this.shapes, this.pixelAt);
  }

  onAdd(map: L.Map) {
    map.getPane('overlayPane')!.append(this.canvas);
    this.draw();
    return this;
  }

  onRemove() {
    this.canvas.remove();
    return this;
  }

  getEvents(): Record<string, L.LeafletEventHandlerFn> {
    return {
      move: this.draw,
      zoom: this.draw,
      moveend: this.draw,
      viewreset: this.draw,
      resize: this.draw,
      zoomanim: event => this.zoomTo(event as L.ZoomAnimEvent),
    };
  }

  /**
   * An arrow function, because it is handed on as a bare function and still needs `this`.
   */
  private pixelAt = (place: Place): Point => {
    const scale = 256 * 2 ** this._map.getZoom();
    const world = worldAt(place);
    // The world pixel at the container's top left corner. Dragging shifts the pane while the pixel
    // origin stays, so the shift has to be taken off too.
    const corner = this._map.getPixelOrigin().subtract(this._map.layerPointToContainerPoint([0, 0]));
    return { x: world.x * scale - corner.x, y: world.y * scale - corner.y };
  };

  private draw = () => {
    const { x, y } = this._map.getSize();
    const sharpness = window.devicePixelRatio;
    // Setting the size also clears the canvas and resets its transform, so the scaling below
    // doesn't add up from one drawing to the next. At a ratio of 2, a view 400 wide gets 800
    // pixels shown at 400px.
    Object.assign(this.canvas, { width: x * sharpness, height: y * sharpness });
    Object.assign(this.canvas.style, { width: `${x}px`, height: `${y}px` });
    // The pane moves with a drag; this puts the canvas back over the visible box.
    L.DomUtil.setPosition(this.canvas, this._map.containerPointToLayerPoint([0, 0]));
    const context = this.canvas.getContext('2d')!;
    context.scale(sharpness, sharpness);
    this.drawOn(context);
  };

  /** During the map's own zoom animation the finished drawing grows or shrinks with it. */
  private zoomTo = ({ center, zoom }: L.ZoomAnimEvent) => {
    const map = this._map;
    // Finds where the present top left corner will stand after the zoom. One step closer on the
    // same centre in a box of 400 by 300, it goes from 0, 0 to -200, -150, with the canvas scaled
    // by 2.
    const corner = map.project(map.containerPointToLatLng([0, 0]), zoom);
    const offset = corner.subtract(map.project(center, zoom)).add(map.getSize().divideBy(2));
    L.DomUtil.setTransform(this.canvas, map.containerPointToLayerPoint(offset), map.getZoomScale(zoom));
  };
}
