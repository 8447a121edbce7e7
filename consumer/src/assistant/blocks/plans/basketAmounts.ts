import { numberOf } from '../../../records/assistant/blockFields';

/** The amount, if it is of this kind: an estimate must never pass for a price. */
export function amountOfKind(kind: 'ESTIMATE' | 'CART_TOTAL', value: unknown): number | undefined {
  const amount = value as { kind?: unknown; amount?: unknown } | null | undefined;
  return amount?.kind === kind ? numberOf(amount.amount) : undefined;
}
