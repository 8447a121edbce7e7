import { typedCount } from '@marevo/ui';
import type { BusinessReceiptLine, BusinessReceivingCount, ReceivingCounts } from '../../../records/business/orders';

/** The counts of one line, with the labels of their fields. */
export const RECEIVING_COUNTS: readonly (readonly [keyof ReceivingCounts, string])[] = [
  ['accepted', 'Good'],
  ['damaged', 'Damaged'],
  ['rejected', 'Not accepted'],
  ['missing', 'Missing'],
  ['excess', 'Extra'],
];

/** What was typed, by the line's id. */
export type TypedCounts = Readonly<Record<string, Partial<Record<keyof ReceivingCounts, string>>>>;

const MOST = 1_000_000;

export const hasCounts = (lines: readonly BusinessReceiptLine[], typed: TypedCounts): boolean =>
  lines.some(({ id }) => Object.values(typed[id] ?? {}).some(Boolean));

/** The lines that were counted. Undefined if there are none, or if the counts don't fit what is still to count. */
export function countedLines(
  lines: readonly BusinessReceiptLine[],
  typed: TypedCounts,
): BusinessReceivingCount['lines'] | undefined {
  const counted = lines
    .map((line) => ({ po_line_id: line.id, expected_outstanding: line.outstanding, ...countsOf(typed[line.id]) }))
    .filter((line) => RECEIVING_COUNTS.some(([name]) => line[name] !== 0));
  const fits = counted.every(
    (line) =>
      RECEIVING_COUNTS.every(([name]) => line[name] <= MOST) &&
      // Extra goods may be any number.
      line.accepted + line.damaged + line.rejected + line.missing <= line.expected_outstanding,
  );
  return counted.length > 0 && fits ? counted : undefined;
}

const countsOf = (typed: TypedCounts[string] = {}) =>
  Object.fromEntries(
    RECEIVING_COUNTS.map(([name]) => [name, Number(typedCount(typed[name] ?? ''))]),
  ) as unknown as ReceivingCounts;
