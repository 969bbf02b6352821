import { ok } from '#/sandbox/engine/answers';
import { goBack } from '#/testing/goBack';
import { openApp } from '#/testing/openApp';
import { drawOnly, whereItLeads } from '#/testing/whereItLeads';

drawOnly('ProjectDetails');

const inHub = () => openApp({ as: 'customer', at: ['ProjectDetails', { projectId: 4711 }] });

test('every tile but "Apply Online" opens its screen, and the pencil the enquiry', async () => {
  const projectId = 4711;
  const app = await inHub();
  await app.press('Apply Online');
  expect(app.screens()).toEqual(['ProjectDetails']);

  for (const [tile, name, params] of [
    ['Project Information', 'ProjectInformation', { projectId }],
    ['Installer Connected', 'FindMoreInstaller', { projectId, isFrom: 1 }],
    ['Find More Installer', 'FindMoreInstaller', { projectId, isFrom: 2 }],
    ['Schedule Visit', 'ScheduleVisitScreen', { projectId }],
    ['Help Desk', 'HelpDeskScreen', { projectId }],
    ['Comment', 'Comments', { projectId }],
    ['Application Documents', 'ApplicationDocuments', { proj_id: projectId }],
    ['Site Survey Photos', 'SiteSurveyPhotos', { proj_id: projectId }],
    ['Document Received', 'DocumentReceived', { projectId, from: 'ProjectDetails' }],
    ['Make Payment', 'MakePayment', { projectId }],
    ['Payment Request', 'PaymentRequestScreen', { projectId }],
    ['Generation Monitoring', 'GenerationMonitoringScreen', { projectId, from: 'ProjectDetails' }],
    ['Edit', 'CreateNewEnquiry', { isInquiry: 901, isEditLead: 1 }],
    ['Customized Report', 'CustomizedReport', { proj_id: projectId }],
  ] as const)
    expect(await whereItLeads(() => app.press(tile))).toEqual([name, params]);
});

test('a project that came from no enquiry has no pencil', async () => {
  const app = await openApp({ as: 'customer', at: ['ProjectDetails', { projectId: 4719 }] });
  await app.sees('Project Information');
  expect(app.offers('Edit')).toBe(false);
});

test('it loads again on return, and keeps the project when a reply brings none', async () => {
  const app = await inHub();
  await app.press('Project Information');
  app.answer('projectDetail', ok());
  await goBack();
  expect(await app.sent('projectDetail', 2)).toEqual([{ project_id: '4711' }, { project_id: '4711' }]);
  await app.press('Site Survey Photos');
  app.answer('projectDetail', 'fail');
  await goBack();
  await app.sees('Try again');
  await app.sees(/^Raghunathan residence \(4.4/);
});

test("without a project the customer's list opens in its place", async () => {
  const app = await openApp({ as: 'customer', at: { stack: ['Faq', 'ProjectDetails'] } });
  expect(app.screens()).toEqual(['Faq', 'MyProjectsScreen']);
  expect(app.calls('projectDetail')).toEqual([]);
});
