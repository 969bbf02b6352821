import { type Outcome, send } from '#/core/api/send';
import { numberIn } from '#/core/values/conversions';
import type { Place } from '#/platform/map/projection';
import { calculatePnlh, type DesignInputs } from './design/inputs';
import type { ObstructionShape, ShadowWindow } from './design/plan';
import { outlineText, windowFields } from './design/record';
import { type ShadowPolygon, shadowPolygonsOf, type SunAnalyzerResult } from './design/shadows';

// The two questions that the server's sun analysis answers.

async function ask(ID: string, shadowWindow: ShadowWindow, more: Record<string, string>) {
  const fields = { ID, Name: 'test', ...windowFields(shadowWindow), ...more };
  const outcome = await send<{ result?: unknown }>('refreshSunanalyzerData', fields);
  if (outcome.kind !== 'ok') return outcome;
  const result = outcome.reply.result as SunAnalyzerResult | null | undefined;
  return result?.AllShapes === undefined ? ({ kind: 'failed' } as const) : ({ kind: 'ok', reply: result } as const);
}

/** The shadow of a shape. `ending` tells the server what it is for. */
export async function getObjectShadow(
  { id, coordinates, height, shapeType }: ObstructionShape,
  shadowWindow: ShadowWindow,
  ending = '',
): Promise<Outcome<ShadowPolygon[]>> {
  if (coordinates.length < 3) return { kind: 'ok', reply: [] }; // older records hold such shapes
  const outcome = await ask(id + ending, shadowWindow, {
    ShapeLatLong: outlineText(coordinates),
    Height: height,
    ShapeType: shapeType,
    ShapePath: '',
  });
  return outcome.kind === 'ok' ? { kind: 'ok', reply: shadowPolygonsOf(outcome.reply) } : outcome;
}

/** The gap between rows that keeps each out of the other's shadow: the longest that a table casts at this place. */
export async function suggestPitch(
  inputs: DesignInputs,
  at: Place,
  shadowWindow: ShadowWindow,
): Promise<Outcome<string>> {
  const outcome = await ask('', shadowWindow, {
    GetHigestLenth: 'true',
    ShapeLatLong: outlineText([at]),
    Height: String(calculatePnlh(inputs)),
  });
  if (outcome.kind !== 'ok') return outcome;
  const metres = numberIn(outcome.reply.HigestShadowLength);
  return metres === undefined ? { kind: 'failed' } : { kind: 'ok', reply: metres.toFixed(2) };
}
