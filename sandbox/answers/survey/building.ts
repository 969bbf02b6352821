import { sampleFile } from '../../data/files';
import { type Project, reach } from '../../data/projects';
import { addBuilding, type Building, buildingsOf } from '../../data/stages/buildings';
import { refused } from '../../engine/answers';
import type { Db } from '../../engine/table';

export const noProject = refused('This project does not exist.');

export const reportOf = (projectId: number) => sampleFile('pdf', `Survey summary ${projectId}.pdf`);

export const buildingOf = (db: Db, projectId: unknown, number: unknown) =>
  buildingsOf(db, projectId).find(building => String(building.number) === String(number));

/** The building that a save names; its first save makes it. */
export function buildingToSave(db: Db, project: Project, number: unknown) {
  reach(project, 'Site Survey');
  return buildingOf(db, project.id, number) ?? addBuilding(db, project, Number(number));
}

export const photosOf = (building: Building | undefined, group: string) =>
  building?.photos.filter(({ type }) => type === group) ?? [];

/** These fields of a record; the server has "" for what was never entered. */
export const picked = (entered: Record<string, string | undefined>, names: string) =>
  Object.fromEntries(names.split(/\s+/).map(name => [name, entered[name] ?? '']));

/** In kW: what the surveyor asked for, or else what the roof holds. */
export const capacityOf = (building: Building) =>
  Number(building.entered.survey_capacity || building.entered.recommended_capacity) || mostOn(building);

/** A kW needs 10 m² without shadow. */
export const mostOn = ({ entered }: Building) =>
  Math.floor((Number(entered.shadow_free) || 0) / (entered.is_shadow_free === '2002' ? 107.639 : 10));
