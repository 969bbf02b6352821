import type { RouteStop } from '../routeDetail';

export type StopAction = 'Start' | 'Resume' | 'Finish' | 'Edit';

const stopStates: [status: string, is_start: number, is_reached: number, is_complete: number, action: StopAction][] = [
  ['Open', 1, 0, 0, 'Start'],
  ['In Progress', 0, 1, 0, 'Resume'],
  ['Reached', 0, 0, 1, 'Finish'],
  ['Completed', 0, 0, 0, 'Edit'],
];

/** The one action that a stop offers: none unless its status and its three flags are exactly those of a state. */
export function actionOf(stop: Pick<RouteStop, 'status' | 'is_start' | 'is_reached' | 'is_complete'>) {
  const state = [stop.status, stop.is_start, stop.is_reached, stop.is_complete];
  return stopStates.find(row => state.every((value, column) => value === row[column]))?.[4];
}
