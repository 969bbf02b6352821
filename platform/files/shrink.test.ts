import { shrink } from './shrink';

test('a picture is drawn smaller until it fits, and no smaller than it takes', async () => {
  const scales: number[] = [];
  const draw = async (scale: number) => {
    scales.push(scale);
    return { uri: 'drawn', size: 1000 + 9000 * scale ** 2 }; // some bytes don't shrink
  };
  expect((await shrink(5000, draw))!.size).toBeLessThanOrEqual(5000);
  expect(scales.at(-1)).toBeGreaterThan(0.5);
  expect(await shrink(900, draw)).toBeUndefined();
});
