import { formatUgx, typedAmount } from '@marevo/ui';

const MOST = 1_000_000_000_000;

/** The typed amount in whole shillings. Undefined if no request or limit can have that amount. */
export function buyingAmount(text: string): number | undefined {
  const amount = Number(typedAmount(text));
  return amount > 0 && amount <= MOST ? amount : undefined;
}

/** Why a typed amount can't be sent although it can be read. */
export const amountProblem = (text: string): string | undefined =>
  typedAmount(text) && buyingAmount(text) === undefined
    ? `Enter an amount above zero, and at most ${formatUgx(MOST)}.`
    : undefined;
