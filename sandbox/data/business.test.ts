import { createBackend } from '..';
import { addEnquiry, enquiries } from './enquiries';
import { sampleFile } from './files';
import { addLead, leads, projectOrLead } from './leads';
import { forEveryone } from './people';
import { addProject, projects } from './projects';
import { prospectOf } from './prospects';

test('a project or a lead has the name and the roof of the enquiry that it came from', () => {
  const { db } = createBackend();
  const descended = [...projects.of(db), ...leads.of(db)].filter(({ enquiryId }) => enquiryId);
  expect(descended.length).toBeGreaterThan(2);
  for (const { enquiryId, name, site } of descended)
    expect(enquiries.of(db).find(({ id }) => id === enquiryId)).toMatchObject({ name, site });
});

test('what is added gets a number of its own, and only in its own back end', () => {
  const { db } = createBackend();
  const enquiry = addEnquiry(db, { name: 'Desai bungalow', capacity: 6 });
  const lead = addLead(db, { ...prospectOf(enquiry), enquiryId: enquiry.id });
  const project = addProject(db, { name: 'Shah warehouse' });
  expect(projectOrLead(db, String(lead.id))).toMatchObject({ name: 'Desai bungalow', capacity: 6 });
  expect(projectOrLead(db, project.id)).toBe(project);
  expect(projectOrLead(createBackend().db, project.id)).toBeUndefined();
});

test.each([
  ['pdf', 'Bill #3 (50%).pdf', 'application/pdf'],
  ['roof', 'East side #2.jpg', 'image/jpeg'],
] as const)('the sample %s is served as %j', async (sample, name, contentType) => {
  const request = { method: 'GET', url: sampleFile(sample, name), origin: 'http://localhost', headers: {}, pairs: [] };
  expect(await createBackend().handle(request)).toMatchObject({ status: 200, contentType });
});

test('the pages and banners that the settings name are served', async () => {
  const addresses = Object.values(forEveryone)
    .flat()
    .filter(value => typeof value === 'string');
  for (const url of addresses) {
    const request = { method: 'GET', url, origin: 'http://localhost', headers: {}, pairs: [] };
    expect([url, (await createBackend().handle(request)).status]).toEqual([url, 200]);
  }
});
