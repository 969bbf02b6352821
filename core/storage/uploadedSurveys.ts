import { log } from '#/core/log';
import { openDatabase } from './database';
import { DatabaseConstants, GetAreaBuildingData, QuickSiteSurvey, QuickSiteSurveyBuildingImage } from './tables';

const {
  TABLE_QUICK_SITE_SURVEY: surveys,
  TABLE_GET_AREA_BUIDLING: buildings,
  TABLE_QUICK_SITE_SURVEY_MEDIA: photos,
} = DatabaseConstants;

const surveysWhere = (isSync: '0' | '1') =>
  `(SELECT ${QuickSiteSurvey.KEY_OFFLINE_PROJECT_ID} FROM ${surveys} WHERE ${QuickSiteSurvey.KEY_IS_SYNC} = '${isSync}')`;

/**
 * Removes the buildings and photos that the server has. What waits for its upload stays: the buildings of every
 * survey that wasn't taken in, and every photo that wasn't sent, whatever became of its survey.
 * A survey that was sent without ever waiting has no row that says so: its upload names it by its local id.
 */
export async function clearUploadedSurveys(takenIn?: string | number) {
  const connection = await openDatabase();
  const remove = (table: string, which: string, ...values: (string | number)[]) =>
    connection
      .runAsync(`DELETE FROM ${table} WHERE ${which}`, ...values)
      .catch(() => log(`${table} could not be tidied`));

  const survey = GetAreaBuildingData.KEY_PROJECT_ID;
  await remove(buildings, `${survey} IN ${surveysWhere('1')} AND ${survey} NOT IN ${surveysWhere('0')}`);
  if (takenIn !== undefined) await remove(buildings, `${survey} = ?`, String(takenIn));
  await remove(photos, `${QuickSiteSurveyBuildingImage.KEY_IS_SYNC} = '1'`);
}
