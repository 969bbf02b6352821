import { useRef, useState } from 'react';
import { reasonOf } from '#/core/api/tell';
import { type Design, withShadow } from './design/design';
import { getObjectShadow } from './sunAnalyzer';
import type { Change } from './useDesign';

/** Fetches the shadows of a design's shapes, and knows why some are missing. */
export function useShadows(change: Change) {
  const [problem, setProblem] = useState<string>();
  const newest = useRef<Design>(undefined);

  /** Asks for all at once; whether any was drawn. */
  async function refresh(design: Design) {
    newest.current = design;
    const outcomes = await Promise.all(
      design.obstructionShapes.map(async shape => {
        const outcome = await getObjectShadow(shape, design.shadowWindow);
        if (outcome.kind === 'ok') change(withShadow, shape.id, design.shadowWindow, outcome.reply);
        return outcome;
      }),
    );
    if (newest.current !== design) return false;
    const reason = outcomes.map(outcome => outcome.kind !== 'ok' && reasonOf(outcome)).find(Boolean);
    setProblem(reason ? `A shadow could not be loaded. ${reason}` : undefined);
    return outcomes.some(outcome => outcome.kind === 'ok' && outcome.reply.length > 0);
  }

  return { refresh, problem };
}
