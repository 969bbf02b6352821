import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { CustomImageComponent } from './CustomImageComponent';

test('a picture that failed is tried again when its address changes', () => {
  const draw = (name: string) => <CustomImageComponent label="Logo" source={`https://files.example/${name}`} />;
  render(draw('old.png'));
  fireEvent(screen.getByRole('image'), 'error');
  expect(screen.queryByRole('image')).toBeNull();
  screen.rerender(draw('new.png'));
  expect(screen.getByRole('image')).toHaveProp('source', { uri: 'https://files.example/new.png' });
});

test.each([
  ['file:///data/own.jpg', undefined],
  ['content://media/external/images/7', undefined],
  [{ uri: 'file:///data/own.jpg' }, 'file:///data/own.jpg'],
  [' HTTPS://files.example/Bill #3.png', 'https://files.example/Bill%20%233.png'],
])('only a record reaches the device: %j draws %s', (source, drawn) => {
  render(<CustomImageComponent label="Logo" source={source} />);
  expect(screen.queryByRole('image')?.props.source.uri).toBe(drawn);
});

test('a picture that failed without a network comes when there is one again', () => {
  render(<CustomImageComponent label="Logo" source="https://files.example/logo.png" />);
  fireEvent(screen.getByRole('image'), 'error');
  const tell = jest.mocked(NetInfo.addEventListener).mock.lastCall![0];
  const network = (isConnected: boolean) => act(() => tell({ isConnected } as NetInfoState));
  network(true); // a picture that isn't there is not asked for on and on
  expect(screen.queryByRole('image')).toBeNull();
  network(false);
  network(true);
  expect(screen.getByRole('image')).toBeTruthy();
});
