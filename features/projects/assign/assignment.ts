import { isOne, isSet } from '#/core/api/flags';
import { listOf, type ServerList } from '#/core/api/listOf';
import type { Id } from '#/core/values/Id';
import { sameId } from '#/ui/choices/choices';

export type StageCoworker = { coworkerid: Id; coworker: string | null; email: string | null; selected: unknown };

export type AssignmentStage = {
  id: Id;
  label: string;
  has_child: unknown;
  childs?: ServerList<StageCoworker>;
  /** Stands in place of the co-workers of a stage that has none. */
  err_msg?: string | null;
};

export const coworkersOf = (stage: AssignmentStage) => (isSet(stage.has_child) ? listOf(stage.childs) : []);

export const isTicked = ({ selected }: StageCoworker) => isOne(selected);

const withTicks = (stages: AssignmentStage[], ticks: (coworker: StageCoworker) => boolean) =>
  stages.map(stage => ({
    ...stage,
    childs: coworkersOf(stage).map(coworker => ({ ...coworker, selected: Number(ticks(coworker)) })),
  }));

/** Flips one row. The same person in another stage is another row. */
export const withFlipped = (stages: AssignmentStage[], tapped: StageCoworker) =>
  withTicks(stages, coworker => isTicked(coworker) !== (coworker === tapped));

/** Ticks a team's members wherever they are listed, and nobody else. */
export const withTeam = (stages: AssignmentStage[], members: Id[]) =>
  withTicks(stages, ({ coworkerid }) => members.some(id => sameId(id, coworkerid)));

/** Who is ticked, as the server takes it: one entry for each stage that has anybody. */
export const entriesOf = (stages: AssignmentStage[]) =>
  stages.flatMap(stage => {
    const ids = coworkersOf(stage)
      .filter(isTicked)
      .map(({ coworkerid }) => coworkerid);
    return ids.length ? [{ stageID: stage.id, coworker: ids.join(',') }] : [];
  });
