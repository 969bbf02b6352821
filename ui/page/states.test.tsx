import { Text, TextInput } from 'react-native';
import { allOf, useServerRecord } from '#/core/api/useServerRecord';
import type { openApp } from '#/testing/openApp';
import { openPiece } from '#/testing/openPiece';
import { useForm } from '#/ui/form/useForm';
import { Loaded } from './states';

function Form({ stored }: { stored: string }) {
  const form = useForm({ name: stored });
  return <TextInput accessibilityLabel="Name" value={form.values.name} onChangeText={form.set.name} />;
}

function Report() {
  const report = useServerRecord<{ result?: string }>('getGedaData', {}, { refusalMeans: 'empty' });
  const makes = useServerRecord('getKusumData', {});
  return (
    <>
      <Text onPress={report.reload}>Reload</Text>
      <Loaded from={allOf(report, makes)}>{([{ result }]) => <Form stored={result ?? ''} />}</Loaded>
    </>
  );
}

const stored = { type: 'ok', result: 'Asha' };
const refused = { type: 'error', msg: 'No report.' };

const openReport = (answers: NonNullable<Parameters<typeof openApp>[0]>['answers']) =>
  openPiece(Report, { as: 'pro', answers });

test('a form waits for all its records, and asks again for the missing one alone', async () => {
  const app = await openReport({ getGedaData: stored, getKusumData: 'fail' });
  await app.sees('Something went wrong');
  expect(app.offers('Name')).toBe(false);
  app.answer('getKusumData', stored);
  await app.press('Try again');
  await app.holds('Name', 'Asha');
  expect(app.calls('getGedaData')).toHaveLength(1);
});

test.each([
  ['fails', 'fail', 'Something went wrong'],
  ['is refused', refused, 'No report.'],
] as const)('a reload that %s is said, and the input stays', async (_, answer, said) => {
  const app = await openReport({ getGedaData: stored, getKusumData: stored });
  await app.type('Name', 'Asha Patel');
  app.answer('getGedaData', answer, { once: true });
  await app.press('Reload');
  await app.sees(said);
  await app.holds('Name', 'Asha Patel');
  app.answer('getGedaData', stored);
  await app.press('Try again');
  await app.seesNot(said);
  await app.holds('Name', 'Asha Patel');
});

test('the empty form under a refusal gives way to the stored record once the user has agreed', async () => {
  const app = await openReport({ getGedaData: refused, getKusumData: stored });
  await app.sees('No report.');
  await app.press('Try again');
  await app.sent('getGedaData', 2);
  await app.type('Name', 'A');
  await app.choose('Try again', 'Load again');
  await app.sent('getGedaData', 3);
  await app.holds('Name', 'A');
  app.answer('getGedaData', stored);
  await app.choose('Try again', 'Keep my entries');
  expect(app.calls('getGedaData')).toHaveLength(3);
  await app.choose('Try again', 'Load again');
  await app.holds('Name', 'Asha');
  await app.seesNot('No report.');
});
