import { numberOf } from '../../../records/assistant/blockFields';

/** An amount of a basket, which tells what it is: an estimate must never pass for a price. */
export function amountOfKind(kind: 'ESTIMATE' | 'CART_TOTAL', value: unknown): number | undefined {
  const amount = value as { kind?: unknown; amount?: unknown } | null | undefined;
  return amount?.kind === kind ? numberOf(amount.amount) : undefined;
}

/** A budget as typed, in whole shillings; nothing for what is no amount. */
export function typedBudget(text: string): number | undefined {
  const typed = text.replaceAll(',', '').trim();
  const amount = typed === '' ? Number.NaN : Math.round(Number(typed));
  return Number.isFinite(amount) && amount > 0 ? amount : undefined;
}
