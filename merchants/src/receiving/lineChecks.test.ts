/*
 * Pins down how typed text becomes a number, which counts are accepted, and how a check is
 * compared with the order as it stands now.
 */
import type { ReceivingLine } from '../records/GoodsReceiving';
import { countAllGood, countNone, type LineCheck, numberIn, reviewChecks } from './lineChecks';

/**
 * The cast is enough because the functions under test read just these two fields.
 */
const line = (outstanding: number) => ({ line_id: 'rice', outstanding }) as ReceivingLine;

const counted = (counts: Partial<LineCheck['counts']>): LineCheck => {
  const check = countNone(line(10));
  return { ...check, counts: { ...check.counts, ...counts } };
};

// Empty text is a count of zero, not an error, so untouched fields do no harm. One million is the
// last number taken.
it.each([
  ['', 0],
  ['01', 1],
  ['1000000', 1_000_000],
  ['1000001', undefined],
  ['1,250 ', 1250],
  ['1e3', undefined],
  ['-1', undefined],
  ['2.5', undefined],
])('reads the count "%s" as %s', (text, count) => expect(numberIn(text)).toBe(count));

// 6 + 2 + 2 fits the 10 outstanding, and the 3 extra are not added in; 6 + 5 makes 11 and fails.
it.each([
  ['extra goods beyond those to come', counted({ accepted: '6', damaged: '2', missing: '2', excess: '3' }), true],
  ['more than were to come', counted({ accepted: '6', damaged: '5' }), false],
  ['something that is no number', counted({ accepted: '6', excess: 'x' }), false],
])('takes %s: %s', (_, check, isTaken) => {
  const { isInvalid, counted: lines } = reviewChecks({ rice: check }, [line(10)]);
  expect([isInvalid, lines.length]).toEqual([!isTaken, isTaken ? 1 : 0]);
});

it('sends what was counted, against what was to come when the count began', () => {
  const checks = { rice: countAllGood(line(10)) };
  expect(reviewChecks(checks, [line(10)])).toMatchObject({
    isStale: false,
    counted: [{ po_line_id: 'rice', expected_outstanding: 10, accepted: 10, damaged: 0, excess: 0 }],
  });
  expect(reviewChecks(checks, [line(7)]).isStale).toBe(true);
  // An order line that has disappeared makes its check stale as well.
  expect(reviewChecks(checks, []).isStale).toBe(true);
  expect(reviewChecks({ rice: countNone(line(10)) }, [line(10)]).counted).toEqual([]);
});
