import { openDatabase } from './database';
import { clearUploadedSurveys } from './uploadedSurveys';

async function stored(table: string, column: string) {
  const rows = await (await openDatabase()).getAllAsync<Record<string, unknown>>(`SELECT ${column} FROM ${table}`);
  return rows.map(row => String(row[column]));
}

test('a new survey removes what the server has, and nothing that waits', async () => {
  const database = await openDatabase();
  await clearUploadedSurveys(); // nothing has ever been stored: nothing to do

  await database.execAsync(`
    CREATE TABLE get_area_building (id INTEGER PRIMARY KEY AUTOINCREMENT, building_id TEXT, building TEXT, project_id TEXT);
    CREATE TABLE quick_site_survey_media (id INTEGER PRIMARY KEY AUTOINCREMENT, quick_site_survey_id INTEGER, media_path TEXT, is_sync TEXT);
    INSERT INTO get_area_building (project_id) VALUES ('1001'), ('1002'), ('1003'), ('1004');
    INSERT INTO quick_site_survey_media (quick_site_survey_id, media_path, is_sync)
      VALUES (1001, 'sent', '1'), (4711, 'not sent, of an uploaded survey', '0'), (1002, 'waiting', '0');
  `);
  await clearUploadedSurveys(); // no survey was ever finished without a network
  expect(await stored('get_area_building', 'project_id')).toEqual(['1001', '1002', '1003', '1004']);

  await database.execAsync(`
    CREATE TABLE quick_site_survey (id INTEGER PRIMARY KEY AUTOINCREMENT, offline_project_id TEXT NOT NULL, is_sync TEXT DEFAULT '0');
    INSERT INTO quick_site_survey (offline_project_id, is_sync) VALUES ('1001', '1'), ('1002', '0'), ('1003', '1'), ('1003', '0');
  `);
  await clearUploadedSurveys();
  expect(await stored('get_area_building', 'project_id')).toEqual(['1002', '1003', '1004']);
  expect(await stored('quick_site_survey_media', 'media_path')).toEqual(['not sent, of an uploaded survey', 'waiting']);

  await clearUploadedSurveys(1004);
  expect(await stored('get_area_building', 'project_id')).toEqual(['1002', '1003']);
});
