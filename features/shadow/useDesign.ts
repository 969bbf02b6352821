import { useState } from 'react';
import { type Design, designOf } from './design/design';
import type { Plan } from './design/plan';

/** Applies a step of `design.ts` to the newest design, and gives the result: `change(tapMap, place)`. */
export type Change = <Given extends unknown[]>(
  step: (design: Design, ...given: Given) => Design,
  ...given: Given
) => Design;

function changesOf(start: Design, draw: (design: Design) => void): Change {
  let newest = start;
  return (step, ...given) => {
    newest = step(newest, ...given);
    draw(newest);
    return newest;
  };
}

/** The design of one visit. It is held ahead of its drawing, so that a step sees what the step before has changed. */
export function useDesign(plan: Plan) {
  const [design, draw] = useState(() => designOf(plan));
  const [change] = useState(() => changesOf(design, draw));
  return [design, change] as const;
}
