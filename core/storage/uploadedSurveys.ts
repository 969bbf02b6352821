import { log } from '#/core/log';
import { openDatabase } from './database';
import { DatabaseConstants, GetAreaBuildingData, QuickSiteSurvey, QuickSiteSurveyBuildingImage } from './tables';

const { TABLE_QUICK_SITE_SURVEY: surveys, TABLE_GET_AREA_BUIDLING: buildings, TABLE_QUICK_SITE_SURVEY_MEDIA: photos } = DatabaseConstants;
const { KEY_OFFLINE_PROJECT_ID: localId, KEY_IS_SYNC: uploaded } = QuickSiteSurvey;

const surveysWhere = (state: '0' | '1') => `(SELECT "${localId}" FROM "${surveys}" WHERE "${uploaded}" = '${state}')`;

/**
 * Removes the buildings and photos that the server has. What still waits for its upload stays: every building of a
 * survey that wasn't taken in, and every photo that wasn't sent, whatever became of its survey.
 * A database that can't be opened is the caller's to report; a table that isn't there has nothing to remove.
 */
export async function clearUploadedSurveys() {
  const connection = await openDatabase();
  const remove = (table: string, survey: string, isUploaded: string) =>
    connection
      .runAsync(`DELETE FROM "${table}" WHERE ${isUploaded} AND "${survey}" NOT IN ${surveysWhere('0')}`)
      .catch(() => log(`${table} could not be tidied`));

  const { KEY_PROJECT_ID } = GetAreaBuildingData;
  await remove(buildings, KEY_PROJECT_ID, `"${KEY_PROJECT_ID}" IN ${surveysWhere('1')}`);
  const { KEY_QUICK_SITE_SURVEY_ID, KEY_IS_SYNC } = QuickSiteSurveyBuildingImage;
  await remove(photos, KEY_QUICK_SITE_SURVEY_ID, `"${KEY_IS_SYNC}" = '1'`);
}
