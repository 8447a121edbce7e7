import { typedAmount } from '../../../controls/inputs/typedAmount';
import { typedCount } from '../../../controls/inputs/typedCount';
import { codeWords } from '../../../format/codeText';
import { formatUgx } from '../../../format/formatUgx';
import type { BulkAction, BulkApplyResult, BulkItemOutcome, BulkPreview, BulkPreviewItem } from './bulkChange';

const PRICE_ACTIONS = ['SET_PRICE', 'ADJUST_PRICE_PERCENT'];

/** The text field for a change's value, if that is typed. */
const VALUE_FIELDS = {
  percent: { label: 'Change (%) e.g. -10 or 5', read: typedPercent, problem: 'Enter a number such as -10 or 5.' },
  number: { label: 'Number', read: typedCount, problem: 'Enter a whole number.' },
};

export const valueField = ({ value }: BulkAction) => VALUE_FIELDS[value === 'percent' ? value : 'number'];

/** What the seller has typed for a change, as the server takes it. Undefined if it can't be read. */
export function sentValue(change: BulkAction, typed: string): string | undefined {
  if (change.value === 'choice') return typed;
  return change.value === 'price' ? typedAmount(typed, { cents: true }) : valueField(change).read(typed);
}

function typedPercent(typed: string): string | undefined {
  const text = typed.replace(/[\s%+]/g, '');
  return /^(-?\d+(\.\d+)?)?$/.test(text) ? text : undefined;
}

export function previewSummary({ summary: { eligible, blocked, withWarnings } }: BulkPreview): string {
  const notes = withWarnings > 0 ? ` · ${withWarnings} with a note` : '';
  return `${eligible} will change · ${blocked} will not${notes}. Nothing has changed yet.`;
}

/** An item's value before and after the change. Undefined if neither is known. */
export function changeText(action: string, { before, after }: BulkPreviewItem): string | undefined {
  if ((before ?? after ?? null) === null) return undefined;
  const side = (value: BulkPreviewItem['before']) => {
    if (value === undefined || value === null || value === '') return '-';
    return PRICE_ACTIONS.includes(action) ? formatUgx(value) : codeWords(String(value));
  };
  return `${side(before)} → ${side(after)}`;
}

export const commissionText = ({ rate_percent, commission, proceeds }: NonNullable<BulkPreviewItem['commission']>) =>
  `Marevo commission ${rate_percent}% = ${formatUgx(commission)}, you receive ${formatUgx(proceeds)}`;

export function resultSummary({ summary, replayed }: BulkApplyResult): string {
  const counts = [
    `${summary.succeeded} changed`,
    `${summary.skipped} skipped`,
    `${summary.conflicts} changed by someone else meanwhile`,
    `${summary.failed} not changed`,
  ];
  return `${counts.join(' · ')}${replayed ? ' (already applied earlier: nothing changed twice)' : ''}.`;
}

export const outcomeText = ({ id, name, outcome, reason }: BulkItemOutcome): string =>
  `${name || id}: ${codeWords(outcome)}${reason ? ` — ${reason}` : ''}`;

/** The items whose change may go through after another preview. */
export const worthAnotherTry = ({ results }: BulkApplyResult): string[] =>
  results.filter(({ outcome }) => outcome === 'CONFLICT' || outcome === 'RETRYABLE_FAILURE').map(({ id }) => id);
