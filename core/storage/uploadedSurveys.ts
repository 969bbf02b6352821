import { log } from '#/core/log';
import { openDatabase } from './database';
import { BUILDINGS, inSurveyTables, PHOTOS, SURVEYS } from './surveyTables';

const inProgress = new Set<{ id: string }>();

/** Keeps a survey that isn't saved yet from counting as abandoned, until the function that it gives is called. */
export function holdSurvey(id: string | number) {
  const hold = { id: String(id) };
  inProgress.add(hold);
  return () => void inProgress.delete(hold);
}

/**
 * Removes the buildings and photos that the server has, and those of surveys that were left before they were saved.
 * What waits stays: the buildings of a saved survey until it is accepted, and each of its photos until that is.
 * Fails only when the database can't be opened.
 */
export async function clearUploadedSurveys() {
  await openDatabase();
  const held = [...inProgress].map(({ id }) => id);
  const notHeld = `NOT IN (${held.map(() => '?').join(', ')})`;
  const saved = `SELECT offline_project_id FROM ${SURVEYS}`;
  await inSurveyTables(async connection => {
    await connection.runAsync(
      `DELETE FROM ${BUILDINGS} WHERE project_id NOT IN (${saved} WHERE is_sync = '0') AND project_id ${notHeld}`,
      held,
    );
    await connection.runAsync(
      `DELETE FROM ${PHOTOS} WHERE is_sync = '1' OR (quick_site_survey_id NOT IN (${saved}) AND quick_site_survey_id ${notHeld})`,
      held,
    );
  }).catch(() => log('the surveys could not be tidied'));
}
