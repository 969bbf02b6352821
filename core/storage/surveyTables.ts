import type { SQLiteDatabase } from 'expo-sqlite';
import { inTransaction } from './database';
import { DatabaseConstants, QuickSiteSurvey } from './tables';

export const {
  TABLE_QUICK_SITE_SURVEY: SURVEYS,
  TABLE_GET_AREA_BUIDLING: BUILDINGS,
  TABLE_QUICK_SITE_SURVEY_MEDIA: PHOTOS,
} = DatabaseConstants;

const { KEY_ID, KEY_OFFLINE_PROJECT_ID, KEY_IS_SYNC, ...customerColumns } = QuickSiteSurvey;
const rowId = `${KEY_ID} INTEGER PRIMARY KEY AUTOINCREMENT`;

const createQuickSiteSurveyTable = `CREATE TABLE IF NOT EXISTS ${SURVEYS} (
  ${rowId}, ${KEY_OFFLINE_PROJECT_ID} TEXT NOT NULL,
  ${Object.values(customerColumns).join(' TEXT, ')} TEXT, ${KEY_IS_SYNC} TEXT DEFAULT '0')`;

const createGetAreaBuildingDataTable = `CREATE TABLE IF NOT EXISTS ${BUILDINGS} (
  ${rowId}, building_id TEXT, building TEXT, project_id TEXT)`;

const createExtraTable = `CREATE TABLE IF NOT EXISTS ${PHOTOS} (
  ${rowId}, building_id INTEGER, quick_site_survey_id INTEGER, server_project_id TEXT,
  media_path TEXT, media_description TEXT, media_param TEXT, is_sync TEXT)`;

/** One transaction on the three tables of the quick surveys, which are made when they are first needed. */
export const inSurveyTables = <Result>(work: (connection: SQLiteDatabase) => Promise<Result>) =>
  inTransaction(async connection => {
    await connection.execAsync(
      [createQuickSiteSurveyTable, createGetAreaBuildingDataTable, createExtraTable].join(';'),
    );
    return work(connection);
  });
