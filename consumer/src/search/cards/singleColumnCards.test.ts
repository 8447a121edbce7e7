/*
 * Checks the column decision around its limits: a window of 1000 counts as 480 unless the layout
 * is wide.
 */
import { singleColumnCards } from './singleColumnCards';

it.each([
  [400, 1, false, false],
  [400, 1.5, false, true],
  [350, 1, false, true],
  [1000, 1.5, false, true],
  [1000, 1.5, true, false],
])('decides for a window of %i, text × %d, wide layout %s', (width, fontScale, isWide, single) => {
  expect(singleColumnCards(width, fontScale, isWide)).toBe(single);
});
