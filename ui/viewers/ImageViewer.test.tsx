/*
 * Opens the viewer on top of another screen with a missing, an ordinary, a too large and a
 * negative index, and checks the picture label each gives. After Close, that label must be gone
 * and the text below visible.
 */
import { screen } from '@testing-library/react-native';
import { openApp } from '#/testing/openApp';

test.each([
  [undefined, 1],
  [1, 2],
  [17, 3], // a list of serial numbers hands over the row of its number
  [-1, 1],
])('index %s shows picture %s of 3, and closing goes back', async (index, shown) => {
  const imageList = ['https://files.example/a.jpg', 'https://files.example/b.jpg', 'file:///documents/c.jpg'];
  const app = await openApp({
    as: 'pro',
    at: {
      stack: [
        ['Remarks', { PROJECT_ID: 4711 }],
        ['ImageViewer', { imageList, index }],
      ],
    },
  });
  expect(screen.getByLabelText(`Picture ${shown} of 3`)).toBeTruthy();
  await app.press('Close');
  expect(screen.queryByLabelText(/^Picture/)).toBeNull();
  await app.sees(/gate key/i);
});
