import { typedCount } from '@marevo/ui';
import type { GoodsReceipt, ReceivingLine } from '../records/GoodsReceiving';

export type CountName = 'accepted' | 'damaged' | 'rejected' | 'missing' | 'excess';

/** How the goods of one line were counted, not saved yet. */
export interface LineCheck {
  /** How many were outstanding when the count began. */
  expected: number;
  mode: 'all' | 'count';
  /** The counts as the user typed them. */
  counts: Record<CountName, string>;
}

/** By the id of the order's line; undefined if the user took the count back. */
export type LineChecks = Readonly<Record<string, LineCheck | undefined>>;

const NOTHING = { accepted: '', damaged: '', rejected: '', missing: '', excess: '' };

export const countNone = ({ outstanding }: ReceivingLine): LineCheck => ({
  expected: outstanding,
  mode: 'count',
  counts: NOTHING,
});

export const countAllGood = ({ outstanding }: ReceivingLine): LineCheck => ({
  expected: outstanding,
  mode: 'all',
  counts: { ...NOTHING, accepted: String(outstanding) },
});

const MOST = 1_000_000;

/** Undefined if the text is no count, or too large a one. */
export function numberIn(text: string): number | undefined {
  const count = typedCount(text);
  return count !== undefined && Number(count) <= MOST ? Number(count) : undefined;
}

type Counts = Record<CountName, number>;

/** Undefined if a count is no number, or if they add up to more than was outstanding. Extra goods may be any number. */
function countsOf({ expected, counts }: LineCheck): Counts | undefined {
  const numbers = Object.entries(counts).map(([name, text]) => [name, numberIn(text)] as const);
  if (numbers.some(([, count]) => count === undefined)) return undefined;
  const all = Object.fromEntries(numbers) as Counts;
  return all.accepted + all.damaged + all.rejected + all.missing <= expected ? all : undefined;
}

/** What the counts amount to against the order as it was last read. */
export function reviewChecks(checks: LineChecks, lines: readonly ReceivingLine[]) {
  const entries = Object.entries(checks).flatMap(([id, check]) => (check ? [[id, check] as const] : []));
  const outstanding = new Map(lines.map((line) => [line.line_id, line.outstanding]));
  const counted = entries.flatMap(([po_line_id, check]) => {
    const counts = countsOf(check);
    const isEmpty = !counts || Object.values(counts).every((count) => count === 0);
    return isEmpty ? [] : [{ po_line_id, expected_outstanding: check.expected, ...counts }];
  });
  return {
    isInvalid: entries.some(([, check]) => countsOf(check) === undefined),
    /** Somebody else has counted the same goods meanwhile. */
    isStale: entries.some(([id, { expected }]) => outstanding.get(id) !== expected),
    counted: counted satisfies GoodsReceipt['lines'],
    checkedLines: entries.length,
    openLines: lines.filter((line) => line.outstanding > 0).length,
  };
}

export type ChecksReview = ReturnType<typeof reviewChecks>;
