import { openDatabase } from './database';
import { clearUploadedSurveys } from './uploadedSurveys';

async function stored(table: string, column: string) {
  const rows = await (await openDatabase()).getAllAsync<Record<string, unknown>>(`SELECT ${column} FROM ${table}`);
  return rows.map(row => String(row[column]));
}

test('a new survey removes what the server has and what was left, and nothing that waits', async () => {
  const database = await openDatabase();
  await clearUploadedSurveys(); // nothing has ever been stored: nothing to do

  // 1001 is accepted, 1002 waits, 1003 was left, 1004 is unfinished.
  await database.execAsync(`
    INSERT INTO quick_site_survey (offline_project_id, is_sync) VALUES ('1001', '1'), ('1002', '0'), ('1004', '2');
    INSERT INTO get_area_building (project_id) VALUES ('1001'), ('1002'), ('1003'), ('1004');
    INSERT INTO quick_site_survey_media (quick_site_survey_id, media_path, is_sync) VALUES
      (1001, 'sent', '1'), (1001, 'not sent', '0'), (1002, 'waiting', '0'), (1003, 'left', '0'), (1004, 'unfinished', '0');
  `);
  await clearUploadedSurveys();
  expect(await stored('get_area_building', 'project_id')).toEqual(['1002', '1004']);
  expect(await stored('quick_site_survey_media', 'media_path')).toEqual(['not sent', 'waiting', 'unfinished']);
});
