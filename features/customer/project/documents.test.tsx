import { screen } from '@testing-library/react-native';
import { refused } from '#/sandbox/engine/answers';
import { openApp } from '#/testing/openApp';

type Options = Parameters<typeof openApp>[0];

const opening = (name: 'SiteSurveyPhotos' | 'ApplicationDocuments', options?: Options) =>
  openApp({ as: 'customer', at: { stack: ['Faq', [name, { proj_id: 4711 }]] }, ...options });

const shownFiles = async () =>
  (await screen.findAllByLabelText(/^Open /)).map(({ props }) => props.accessibilityLabel.slice(5));

describe('site photos', () => {
  test('new ones are numbered behind the stored photos, among which a signature does not count', async () => {
    const app = await opening('SiteSurveyPhotos');
    expect(await shownFiles()).toEqual(['terrace.png', 'meter.png']);
    await app.press('Submit');
    await app.sees('You have to select media to upload');
    await app.attach('Select Photos', 'a.jpg', 'b.jpg', 'c.jpg');
    await app.press('Remove a.jpg');
    await app.press('Submit');
    await app.sees('Survey documents saved.');

    const { fields, files } = app.calls('summaryDocs')[1]!;
    expect(fields).toEqual({ project_id: '4711' });
    expect(Object.entries(files).map(([field, [file]]) => `${field} ${file!.name}`)).toEqual([
      'image_3 b.jpg',
      'image_4 c.jpg',
    ]);
    expect(app.calls('deleteSummary')).toEqual([]);
    expect(app.screens()).toEqual(['Faq']);
  });

  test('one whose deletion is refused is back in its place', async () => {
    const app = await opening('SiteSurveyPhotos');
    app.answer('deleteSummary', refused('The survey is locked.'), { once: true });
    await app.press('Remove terrace.png');
    await app.sees('The survey is locked.');
    expect(await shownFiles()).toEqual(['terrace.png', 'meter.png']);
    await app.press('Remove meter.png');
    await app.sees('Photo deleted.');
    expect(await shownFiles()).toEqual(['terrace.png']);
    expect(await app.sent('deleteSummary', 2)).toEqual([{ id: '1' }, { id: '2' }]);
  });
});

describe('application documents', () => {
  test('only new files go out, with the three names, and the hub follows', async () => {
    const app = await opening('ApplicationDocuments');
    await app.holds('Document Name', 'Society consent');
    expect(app.offers('Remove Aadhar front.jpg')).toBe(false);
    await app.attach('Other Document 2', 'noc.pdf');
    await app.type('Document Name', 'NOC');
    await app.attach('Aadhaar Card Front', 'front.jpg');
    app.answer('projectDocs', refused('Too large.'), { once: true });
    await app.press('Submit');
    await app.sees('Too large.');
    await app.press('Submit');
    await app.sees('Project Information');
    expect(app.screens()).toEqual(['Faq', 'ProjectDetails']);

    const { fields, files } = app.calls('projectDocs')[1]!;
    expect(Object.entries(fields)).toEqual([
      ['doc_title1', 'Society consent'],
      ['doc_title2', 'NOC'],
      ['doc_title3', ''],
      ['project_id', '4711'],
    ]);
    expect(Object.keys(files)).toEqual(['aadhar_card', 'others2']);
  });

  test('lead back to a hub that is open already', async () => {
    const app = await opening('ApplicationDocuments', {
      at: {
        stack: [
          ['ProjectDetails', { projectId: 4711 }],
          ['ApplicationDocuments', { proj_id: 4711 }],
        ],
      },
    });
    await app.press('Submit');
    await app.sees('Project Information');
    expect(app.screens()).toEqual(['ProjectDetails']);
  });

  test.each([
    ['refused', refused('No documents yet.'), 'No documents yet.', true],
    ['failed', 'fail', 'Something went wrong', false],
  ] as const)('whether they can be submitted after a %s load', async (_how, getUploadDocuments, told, submits) => {
    const app = await opening('ApplicationDocuments', { answers: { getUploadDocuments } });
    await app.sees(told);
    expect(app.offers('Submit')).toBe(submits);
  });
});
