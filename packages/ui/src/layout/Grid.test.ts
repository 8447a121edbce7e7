import { gridCellWidth } from './Grid';

it.each([
  ['one full column before the first measurement', 0, {}, '100%'],
  ['two columns on a large phone turned sideways', 700, {}, 344],
  ['as many as allowed', 1000, {}, 241],
  ['no more than allowed', 1600, {}, 391],
  ['one column where not even one fits', 200, {}, 200],
  ['the second column just fits', 292, { maxColumns: 2, minColumnWidth: 140 }, 140],
  ['the second column just does not fit', 291, { maxColumns: 2, minColumnWidth: 140 }, 291],
])('%s', (_, width, change, cell) => {
  expect(gridCellWidth({ width, gap: 12, minColumnWidth: 240, maxColumns: 4, ...change })).toBe(cell);
});
