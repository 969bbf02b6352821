import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { store } from '#/core/store/store';
import { writeDocument } from '#/platform/files/documents';
import { mayPickFiles } from '#/platform/files/pickFiles';
import { drawStroke } from '#/testing/drawStroke';
import { openApp } from '#/testing/openApp';
import { AddSignature } from './AddSignature';

const openPad = async (how: object) => {
  const onGoBack = jest.fn();
  const app = await openApp({ at: { stack: ['AddSignature', ['DrawingScreen', { onGoBack, ...how }]] } });
  return { app, onGoBack };
};

test('a signature goes back as a file named after who signed', async () => {
  const { app, onGoBack } = await openPad({ isSignature: true, signatureType: 'Customer  Signature' });
  await app.press('Save');
  await app.sees('Please sign first.');
  await drawStroke();
  await app.press('Save');
  expect(onGoBack).toHaveBeenCalledWith(
    expect.stringMatching(/^file:\/\/.*\/SketchCanvas\/E_signature_customer_signature_\d+\.png$/),
    'Customer  Signature',
  );
  await app.seesNot('Drawing');
});

test('a sketch that cannot be written stays, and can be saved again', async () => {
  const { app, onGoBack } = await openPad({});
  await drawStroke();
  jest.mocked(writeDocument).mockRejectedValueOnce(new Error('no space'));
  await app.press('Save');
  await app.sees('The drawing could not be saved. Please try again.');
  expect(onGoBack).not.toHaveBeenCalled();
  await app.press('Save');
  expect(onGoBack).toHaveBeenCalledWith(expect.stringMatching(/\/drawing_\d+\.png$/), undefined);
});

test('without the permission nothing is saved and the drawing stays', async () => {
  const { app, onGoBack } = await openPad({});
  await drawStroke();
  jest.mocked(mayPickFiles).mockResolvedValueOnce(false);
  await app.press('Save');
  await app.sees('Please grant camera and storage permissions to add images.');
  await app.press('OK');
  await app.sees('Please grant storage permission to save.');
  await app.press('OK');
  expect(onGoBack).not.toHaveBeenCalled();
  await app.press('Save');
  expect(onGoBack).toHaveBeenCalledTimes(1);
});

test('the pen is black again after the eraser, and a chosen colour ends erasing', async () => {
  const { app } = await openPad({});
  const lastStroke = () => screen.UNSAFE_root.findAll(({ props }) => props.pieces).at(-1)?.props;
  const draws = async (...tools: string[]) => {
    for (const tool of tools) await app.press(tool);
    await drawStroke();
    const { color, width } = lastStroke()!;
    return [color, width];
  };
  expect(await draws()).toEqual(['#000000', 5]);
  expect(await draws('Colour', 'Red', 'Stroke width', 'Width 17')).toEqual(['#FF0000', 17]);
  expect(await draws('Eraser')).toEqual(['#FFFFFF', 17]);
  expect(await draws('Colour', 'Blue')).toEqual(['#0000FF', 17]);
  expect(await draws('Eraser', 'Pen')).toEqual(['#000000', 17]);
  await app.press('Undo');
  expect(lastStroke()!.color).toBe('#0000FF');
  await app.press('Clear');
  expect(lastStroke()).toBeUndefined();
});

test('the signature field closes its pad once the file is there', async () => {
  const calls: unknown[] = [];
  render(
    <Provider store={store}>
      <AddSignature
        isVisible
        signatureType="Technician Signature"
        toggleModal={() => calls.push('toggle')}
        onSignatureSave={(uri, type) => calls.push([uri, type])}
      />
    </Provider>,
  );
  await drawStroke();
  jest.mocked(writeDocument).mockRejectedValueOnce(new Error('no space'));
  await act(async () => void fireEvent.press(screen.getByText('Save')));
  expect(calls).toEqual([]);
  await act(async () => void fireEvent.press(screen.getByText('Save')));
  await waitFor(() =>
    expect(calls).toEqual([
      'toggle',
      [expect.stringMatching(/^file:.*\/E_signature_technician_signature_\d+\.png$/), 'Technician Signature'],
    ]),
  );
});
