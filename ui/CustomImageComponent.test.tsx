import { fireEvent, render, screen } from '@testing-library/react-native';
import { CustomImageComponent } from './CustomImageComponent';

test('a picture that failed is tried again when its address changes', () => {
  const draw = (name: string) => <CustomImageComponent label="Logo" source={`https://files.example/${name}`} />;
  render(draw('old.png'));
  fireEvent(screen.getByRole('image'), 'error');
  expect(screen.queryByRole('image')).toBeNull();
  screen.rerender(draw('new.png'));
  expect(screen.getByRole('image')).toHaveProp('source', { uri: 'https://files.example/new.png' });
});
