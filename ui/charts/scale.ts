import { within } from '#/core/values/within';

export type Scale = { from: number; to: number; ticks: number[] };

const WANTED = 4; // steps on the value axis, give or take one

/** A step of 1, 2 or 5 with its zeros, so that the axis shows round figures. */
function stepFor(span: number) {
  const rough = span / WANTED;
  const zeros = 10 ** Math.floor(Math.log10(rough));
  const lead = [1, 2, 5, 10].find(round => round * zeros >= rough * 0.99)!;
  return lead * zeros;
}

/** The value axis: from its given ends, or else from zero to a round figure that holds every value. */
export function scaleOf(values: number[], min?: number, max?: number): Scale {
  const lowest = min ?? Math.min(0, ...values);
  const highest = max ?? Math.max(0, ...values);
  if (!(highest > lowest)) return { from: lowest, to: lowest + 1, ticks: [lowest] };

  const span = highest - lowest;
  // Between given ends a coarse step may leave a single figure, which says nothing of the scale.
  const coarse = stepFor(span);
  const tooFew = min !== undefined && Math.floor(highest / coarse) - Math.ceil(lowest / coarse) < 1;
  const step = tooFew ? stepFor(span / 2) : coarse;
  const from = min ?? Math.floor(lowest / step) * step;
  const to = max ?? Math.ceil(highest / step) * step;
  const first = Math.ceil(from / step);
  const count = Math.floor(to / step + 1e-9) - first + 1;
  return {
    from,
    to,
    ticks: Array.from({ length: count }, (_, index) => Number(((first + index) * step).toPrecision(12))),
  };
}

/** The share of the axis below a value. */
export const heightOf = ({ from, to }: Scale, value: number) => within((value - from) / (to - from), 0, 1);

/** Every how many positions a label fits, when it and its neighbours may not touch. */
export const labelStep = (labelWidth: number, columnWidth: number) => Math.max(1, Math.ceil(labelWidth / columnWidth));
