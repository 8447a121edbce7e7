import { rowsNear } from './rowsNear';

it.each([
  ['at its beginning', [-50, 20], { from: 0, to: 2, above: 0, below: 30 }],
  ['in its middle', [15, 25], { from: 1, to: 3, above: 10, below: 20 }],
  ['at its end', [30, 90], { from: 3, to: 5, above: 30, below: 0 }],
  ['above the screen', [80, 90], { from: 5, to: 5, above: 50, below: 0 }],
  ['below the screen', [-90, -20], { from: 0, to: 0, above: 0, below: 50 }],
] as const)('keeps the room of rows that are not drawn, for a list that shows %s', (_, edges, near) => {
  expect(rowsNear([10, 10, 10, 10, 10], edges)).toEqual(near);
});
