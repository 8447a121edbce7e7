/*
 * Checks the sizes at their limits and between them.
 */
import { homeCardWidth, homeCircle, homeGridCardWidth } from './homeSizes';

// A rail of 336 leaves (336 - 16 - 26.88) / 2 = 146.56, so 146.
it.each([
  [homeCircle, { 1: 0, 75: 73, 100: 84 }],
  [homeCardWidth, { 0: 1, 296: 128, 336: 146, 387: 170, 453: 200, 1000: 200 }],
  [homeGridCardWidth, { 5: 1, 336: 164 }],
])('%p fits its room', (size, expected) => {
  const sizes = Object.keys(expected).map((width) => [width, size(Number(width))]);
  expect(Object.fromEntries(sizes)).toEqual(expected);
});
