import { log } from '#/core/log';
import { openDatabase } from './database';
import { BUILDINGS, inSurveyTables, PHOTOS, SURVEYS } from './surveyTables';

/**
 * Removes the buildings and photos that the server has, and those of surveys that were left before they were saved.
 * What waits or is unfinished stays: the buildings of a survey until it is accepted, and each of its photos until
 * that is.
 * Fails only when the database can't be opened.
 */
export async function clearUploadedSurveys() {
  await openDatabase();
  const known = `SELECT offline_project_id FROM ${SURVEYS}`;
  await inSurveyTables(async connection => {
    await connection.runAsync(`DELETE FROM ${BUILDINGS} WHERE project_id NOT IN (${known} WHERE is_sync != '1')`);
    await connection.runAsync(`DELETE FROM ${PHOTOS} WHERE is_sync = '1' OR quick_site_survey_id NOT IN (${known})`);
  }).catch(() => log('the surveys could not be tidied'));
}
