import { act, fireEvent, screen } from '@testing-library/react-native';
import { type ComponentType, createElement, useState } from 'react';
import { Text } from 'react-native';
import { screens } from '#/app/screens';
import { send } from '#/core/api/send';
import { sendEach } from '#/core/api/sendEach';
import { tell } from '#/core/api/tell';
import { fileOnServer } from '#/core/files/fileRecord';
import { viewDocument } from '#/platform/files/documents';
import { mayPickFiles, pickDocument, pickFromGallery, takeWithCamera } from '#/platform/files/pickFiles';
import { openApp } from '#/testing/openApp';
import { Button } from '#/ui/controls/Button';
import { ReadOnly } from '#/ui/form/ReadOnly';
import { Screen } from '#/ui/page/Screen';
import { Section } from '#/ui/page/Section';
import { AddImage } from './AddImage';
import { useAttachments } from './useAttachments';

let shown: ComponentType;
const Place = () => createElement(shown);
screens.CustomWebView!.component = () => Place;

/** Opens the app on a form of the test's own. */
function openForm(Form: ComponentType) {
  shown = Form;
  return openApp({
    as: 'pro',
    at: ['CustomWebView', { webUrl: '', title: 'Form' }],
    answers: { projectDocs: { type: 'ok', msg: 'Saved.' } },
  });
}

const onServer = (name: string) => `https://files.example/${name}`;
const names = () =>
  screen.queryAllByRole('button', { name: /^Open / }).map(({ props }) => props.accessibilityLabel.replace('Open ', ''));

type Stored = { pan?: string; photos?: string[] };

/** A form whose stored files arrive when the test presses "Load". */
function Papers() {
  const [stored, setStored] = useState<Stored>({});
  const files = useAttachments({ pan_card: stored.pan, site_photos: stored.photos, bill: undefined });
  return (
    <Screen>
      <Section title="Site" folds="open">
        <AddImage name="Photos" cameraEnabled galleryEnabled {...files.slot('site_photos', 4)} />
      </Section>
      <AddImage name="PAN Card" required cameraEnabled galleryEnabled remoteFileDelete {...files.slot('pan_card')} />
      <AddImage name="Bill" documentEnabled {...files.slot('bill')} />
      <Button
        title="Load"
        onPress={() => setStored({ pan: onServer('pan.png'), photos: [onServer('east.jpg'), onServer('west.jpg')] })}
      />
      <Button
        title="Send"
        onPress={async () => tell(await send('projectDocs', { project_id: '4711' }, { files: files.toSend() }))}
      />
      <Text>removed: {files.removed('pan_card').map(({ name }) => name)}</Text>
    </Screen>
  );
}

const sentFiles = (app: Awaited<ReturnType<typeof openApp>>) =>
  Object.fromEntries(
    Object.entries(app.calls('projectDocs').at(-1)!.files).map(([field, files]) => [
      field,
      files.map(({ name }) => name),
    ]),
  );

test('files of the server that arrive late stand beside the picks and never replace them, and only the picks are sent', async () => {
  const app = await openForm(Papers);
  await app.attach('Photos', 'roof.jpg');
  await app.attach('PAN Card', 'new-pan.jpg');
  await app.press('Load');
  expect(names()).toEqual(['east.jpg', 'west.jpg', 'roof.jpg', 'new-pan.jpg']);
  await app.attach('Bill', 'bill.pdf');
  await app.press('Send');
  await app.sees('Saved.');
  expect(sentFiles(app)).toEqual({ pan_card: ['new-pan.jpg'], site_photos: ['roof.jpg'], bill: ['bill.pdf'] });
});

test('a single place takes a new file for the old one, and stays empty when that is removed', async () => {
  const app = await openForm(Papers);
  await app.press('Load');
  await app.press('Remove pan.png');
  await app.sees('removed: pan.png');
  await app.attach('PAN Card', 'one.jpg');
  await app.attach('PAN Card', 'two.jpg');
  expect(names()).toEqual(['east.jpg', 'west.jpg', 'two.jpg']);
  await app.press('Remove two.jpg');
  expect(names()).toEqual(['east.jpg', 'west.jpg']);
  expect(screen.queryByRole('button', { name: 'Remove east.jpg' })).toBeNull(); // stored, and not to be removed here
});

test('a field of several takes no more than it has places for', async () => {
  const app = await openForm(Papers);
  await app.press('Load');
  await app.attach('Photos', 'a.jpg', 'b.jpg', 'c.jpg');
  await app.sees('You can only add up to 4 files.');
  expect(names()).toHaveLength(3);
  await app.attach('Photos', 'a.jpg', 'b.jpg');
  await app.press('Photos');
  expect(screen.queryByRole('button', { name: 'Gallery' })).toBeNull();
});

test('the files stay while their section is folded away', async () => {
  const app = await openForm(Papers);
  await app.attach('Photos', 'roof.jpg');
  await app.press('Site');
  expect(names()).toEqual([]);
  await app.press('Site');
  expect(names()).toEqual(['roof.jpg']);
});

test('without the permissions nothing opens and the user reads why', async () => {
  const app = await openForm(Papers);
  jest.mocked(mayPickFiles).mockResolvedValueOnce(false);
  await app.press('Bill');
  await app.sees('Please grant camera and storage permissions to add images.');
  await app.press('OK');
  expect(screen.queryByText('Select Options')).toBeNull();
});

test('a recording is taken as it is, however long', async () => {
  const app = await openForm(() => <AddImage name="Walk around the site" cameraEnabled videoEnabled maxFiles={2} />);
  await app.attach('Walk around the site', { name: 'long.mp4', duration: 45 });
  expect(names()).toEqual(['long.mp4']);
});

test('a stored file that was replaced is there again when its successor is removed', async () => {
  const app = await openForm(Papers);
  await app.press('Load');
  await app.attach('PAN Card', 'one.jpg');
  await app.sees('removed: pan.png');
  await app.press('Remove one.jpg');
  expect(names()).toContain('pan.png');
});

function Photos() {
  const [stored, setStored] = useState([onServer('east side.jpg?v=1'), 'file:///data/app.db']);
  const files = useAttachments({ photos: stored });
  const sendAll = () =>
    sendEach('projectDocs', files.fresh('photos'), photo => ({ fields: {}, files: { photo } }), {
      onAccepted: files.markSent,
    });
  return (
    <Screen>
      <AddImage name="Photos" galleryEnabled remoteFileDelete {...files.slot('photos', 5)} />
      <Button title="Send" onPress={sendAll} />
      <Button title="Load" onPress={() => setStored([...stored, onServer('77.jpg')])} />
      <Button title="Put back" onPress={() => files.putBack('photos', fileOnServer(stored[0]!))} />
    </Screen>
  );
}

test('only what was not accepted goes again, and a reload shows no photo twice', async () => {
  const app = await openForm(Photos);
  await app.attach('Photos', 'a.jpg', 'b.jpg');
  app.answer('projectDocs', ({ files }) => ({ type: files('photo')[0]!.name === 'a.jpg' ? 'ok' : 'error' }));
  await app.press('Send');
  await app.sent('projectDocs', 2);
  await app.press('Load');
  expect(names()).toEqual(['east side.jpg', 'app.db', '77.jpg', 'b.jpg']);
  await app.press('Send');
  await app.sent('projectDocs', 3);
  expect(app.calls('projectDocs').map(({ files }) => files.photo![0]!.name)).toEqual(['a.jpg', 'b.jpg', 'b.jpg']);
});

test('a stored file is put back in its place', async () => {
  const app = await openForm(Photos);
  await app.press('Remove east side.jpg');
  expect(names()).toEqual(['app.db']);
  await app.press('Put back');
  expect(names()).toEqual(['east side.jpg', 'app.db']);
});

test('a stalled upload offers "Cancel" after 15 seconds, which ends the whole row of files and keeps them', async () => {
  const app = await openForm(Photos);
  await app.attach('Photos', 'a.jpg', 'b.jpg');
  app.answer('projectDocs', { wait: 3_600_000 });
  jest.useFakeTimers();
  await app.press('Send');
  await act(() => jest.advanceTimersByTimeAsync(14_000));
  expect(app.offers('Cancel')).toBe(false);
  await act(() => jest.advanceTimersByTimeAsync(2_000));
  await app.press('Cancel');
  await act(() => jest.advanceTimersByTimeAsync(100));
  jest.useRealTimers();
  expect(screen.queryByLabelText('Loading')).toBeNull();
  expect(app.calls('projectDocs')).toHaveLength(1);
  expect(['Remove a.jpg', 'Remove b.jpg'].map(app.offers)).toEqual([true, true]);
});

test('a field that is only read has no cross and takes nothing', async () => {
  const files = [fileOnServer(onServer('pan.png'))];
  const app = await openForm(() => (
    <ReadOnly>
      <AddImage name="PAN Card" cameraEnabled remoteFileDelete files={files} />
    </ReadOnly>
  ));
  await app.press('PAN Card');
  expect(['Open pan.png', 'Remove pan.png', 'Camera'].map(app.offers)).toEqual([true, false, false]);
});

test('a field that keeps its files itself tells the form of every change', async () => {
  const told: string[] = [];
  function Form() {
    const [stored, setStored] = useState<ReturnType<typeof fileOnServer>[]>();
    return (
      <Screen>
        <AddImage
          name="Documents"
          documentEnabled
          maxFiles={3}
          itemDescription
          itemDescriptionLabel="Document Name"
          initialFiles={stored}
          onFileSelect={(files, hasFiles) =>
            told.push(`${files.map(({ name, description = '' }) => `${name} ${description}`)} ${hasFiles}`)
          }
          onRemoveFile={({ name }, index) => told.push(`removed ${name} at ${index}`)}
        />
        <Button
          title="Load"
          onPress={() => setStored([{ ...fileOnServer(onServer('old.pdf')), description: 'Old' }])}
        />
      </Screen>
    );
  }
  const app = await openForm(Form);
  await app.attach('Documents', 'new.pdf');
  await app.type('Document Name', 'Bill');
  await app.press('Load');
  await app.press('Load');
  expect(screen.queryByRole('button', { name: 'Remove old.pdf' })).toBeNull();
  await app.press('Remove new.pdf');
  expect(told).toEqual([
    ' false',
    'new.pdf  true',
    'new.pdf Bill true',
    'old.pdf Old,new.pdf Bill true',
    'removed new.pdf at 1',
    'old.pdf Old true',
  ]);
});

test('a tap opens a picture among the pictures, a video in the player and a document in another app', async () => {
  const files = ['a.jpg', 'plan.pdf', 'b.png', 'walk.mp4'].map(name => fileOnServer(onServer(name)));
  const app = await openForm(() => (
    <AddImage name="Files" plusRequired={false} plusIconClickable={false} files={files} />
  ));
  await app.press('Open b.png');
  const picture = screen.getByLabelText('Picture 2 of 2');
  await act(async () => void fireEvent(picture, 'accessibilityAction', { nativeEvent: { actionName: 'decrement' } }));
  expect(screen.getByLabelText('Picture 1 of 2')).toBeTruthy();
  await app.press('Close');
  await app.press('Open walk.mp4');
  await app.press('Close video');
  await app.press('Open plan.pdf');
  expect(viewDocument).toHaveBeenCalledWith('file:///documents/plan.pdf', 'application/pdf');
  await app.press('Files');
  expect(screen.queryByText('Select Options')).toBeNull();
});

test.each([
  ['Photos', 'Camera', takeWithCamera],
  ['Photos', 'Gallery', pickFromGallery],
  ['Bill', 'Document', pickDocument],
])('%s: a failure of "%s" is told', async (field, source, picker) => {
  const app = await openForm(Papers);
  jest.mocked(picker).mockRejectedValueOnce(new Error('no space left'));
  await app.choose(field, source);
  await app.sees(/^Nothing could be added/);
});
