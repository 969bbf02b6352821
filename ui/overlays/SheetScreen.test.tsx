import { openPiece } from '#/testing/openPiece';
import { SheetScreen } from './SheetScreen';

test('a tap beside a sheet screen goes back, unless only its cross may', async () => {
  let app = await openPiece(() => <SheetScreen title="Filter By">{null}</SheetScreen>);
  await app.tapOutside();
  expect(app.screens()).toEqual(['Faq']);

  app = await openPiece(() => (
    <SheetScreen title="Invoice" closeOnBackdrop={false}>
      {null}
    </SheetScreen>
  ));
  await app.tapOutside();
  expect(app.screens()).toHaveLength(2);
  await app.press('Close');
  expect(app.screens()).toEqual(['Faq']);
});
