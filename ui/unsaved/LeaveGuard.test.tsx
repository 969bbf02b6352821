import { act, fireEvent, screen } from '@testing-library/react-native';
import { drawStroke } from '#/testing/drawStroke';
import { goBack } from '#/testing/goBack';
import { type Entry, openApp } from '#/testing/openApp';
import { openPiece } from '#/testing/openPiece';
import { AddImage } from '#/ui/attachments/AddImage';
import { useAttachments } from '#/ui/attachments/useAttachments';
import { Button } from '#/ui/controls/Button';
import { SignatureField } from '#/ui/drawing/SignatureField';
import { useClose } from './useUnsavedWork';

type App = Awaited<ReturnType<typeof openApp>>;

const QUESTION = 'Leave without submitting?';
async function back() {
  await goBack();
}

function Photo({ name }: { name: string }) {
  const files = useAttachments({ photo: 'https://files.example/stored.jpg' });
  return <AddImage name={name} galleryEnabled {...files.slot('photo')} />;
}

function Form() {
  const files = useAttachments({ signature: undefined });
  const close = useClose();
  return (
    <>
      <Photo name="Roof" />
      <Photo name="Meter" />
      <SignatureField title="Customer" type="Customer Signature" {...files.slot('signature')} />
      <Button title="Done" onPress={() => close()} />
    </>
  );
}

test.each<[string, (app: App) => Promise<void>]>([
  ['Back and one "Leave"', app => back().then(() => app.press('Leave'))],
  ['the end of the save', app => app.press('Done')],
  [
    'Back without the photos',
    async app => {
      await app.press('Remove roof.jpg');
      await app.press('Remove meter.jpg');
      await back();
    },
  ],
])('a screen with new photos in two places is closed by %s', async (_, leave) => {
  const app = await openPiece(Form);
  await app.attach('Roof', 'roof.jpg');
  await app.attach('Meter', 'meter.jpg');
  await leave(app);
  expect(app.screens()).toEqual(['Faq']);
  await app.seesNot(QUESTION);
});

test('a signature is kept on its pad and in its form until the user gives it up', async () => {
  const app = await openPiece(Form);
  await app.press('Customer');
  await drawStroke();
  await app.tapOutside();
  // Here a sheet has no window of its own, so its question counts as hidden with the screen around it.
  const stay = await screen.findByText('Stay', { includeHiddenElements: true });
  await act(async () => void fireEvent.press(stay));
  await app.press('Save');
  await app.seesNot('Sign Above');
  await back();
  await app.press('Stay');
  expect(app.screens()).toEqual(['Faq', 'AboutUs']);
});

test.each<[string, Entry, (app: App) => Promise<void>]>([
  ['a drawing', ['DrawingScreen', { onGoBack: () => {} }], drawStroke],
  ['the photo of a message', ['Comments', { projectId: 4711 }], app => app.attach('Attach', 'roof.jpg')],
])('Back asks before it loses %s', async (_, entry, work) => {
  const app = await openApp({ as: 'pro', at: { stack: ['Faq', entry] } });
  await work(app);
  await back();
  await app.sees(QUESTION);
  await app.press('Stay');
  expect(app.screens()).toHaveLength(2);
});
