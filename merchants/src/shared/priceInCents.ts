import { typedAmount } from '@marevo/ui';
import { hundredths } from '@marevo/ui/hundredths';

/** The server takes only prices below this: a trillion shillings. */
export const TOO_MANY_CENTS = 10 ** 14;

/** A price as a shop or a buyer types it, in plain digits; empty while it can't be read. */
export const priceDigits = (typed: string): string => typedAmount(typed, { cents: true }) ?? '';

/** A typed price in whole cents; undefined while it is no price. */
export function priceInCents(typed: string): number | undefined {
  const cents = hundredths(priceDigits(typed));
  return cents > 0 && cents < TOO_MANY_CENTS ? cents : undefined;
}
