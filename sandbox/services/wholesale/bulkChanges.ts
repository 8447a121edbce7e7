/*
 * Works out what a bulk change would do to one listed product, without doing it yet. The name of
 * the action picks an entry of CHANGES, which returns the values before and after along with a
 * write function. Nothing is altered until the caller runs that function, so a plan can be shown
 * first.
 */
import { text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import { money } from './offers';
import type { Listed } from './sellerCollection';
import { priceIn } from './sellerOffers';

/** What a change would make of one product. */
interface Planned {
  before: string | null;
  after: string | null;
  /** Why the product can't be changed. */
  reason?: string;
  warnings?: string[];
  write: () => void;
}

const NOT_OFFERED = 'You do not sell this wholesale yet.';

/**
 * Tiers for bigger orders stay only while they are cheaper than the new price. With tiers at 9,000
 * and 8,000, a new price of 8,500 leaves just the second and adds the warning.
 */
function pricePlan({ terms, offer, price }: Listed, list: string, next: (price: number) => number): Planned {
  const before = price === null ? null : money(price);
  if (price === null) return { before, after: null, reason: NOT_OFFERED, write: () => undefined };
  const after = next(price);
  const lower = terms?.tiers.filter((tier) => tier.price < after) ?? [];
  const isCut = terms && lower.length < terms.tiers.length;
  return {
    before,
    after: money(after),
    reason: after > 0 ? undefined : 'The price must stay above zero.',
    warnings: isCut ? ['Prices for bigger orders that are no longer lower are removed.'] : [],
    write: () => {
      if (list === 'STORE') offer.price = after;
      else if (terms) Object.assign(terms, { price: after, tiers: lower, version: terms.version + 1 });
    },
  };
}

/** What each change does, by its name. The value is as it was typed. */
const CHANGES: Record<string, (one: Listed, list: string, value: string) => Planned> = {
  SET_PRICE: (one, list, value) => pricePlan(one, list, () => priceIn(value)),
  ADJUST_PRICE_PERCENT: (one, list, value) => {
    const percent = Number(value);
    if (!Number.isFinite(percent)) throw new Refusal(422, 'Enter a percentage such as -10 or 5.');
    // The product is in hundredths, so rounding it before the division keeps two decimals: 999
    // raised by 5 gives 104,895 and then 1,048.95.
    return pricePlan(one, list, (price) => Math.round(price * (100 + percent)) / 100);
  },
  SET_STATUS: ({ terms }, _list, value) => ({
    before: terms ? (terms.enabled ? 'ENABLED' : 'DISABLED') : null,
    after: terms ? value : null,
    reason: terms ? undefined : NOT_OFFERED,
    write: () => terms && Object.assign(terms, { enabled: value === 'ENABLED', version: terms.version + 1 }),
  }),
  // The typed value passes through Number, so "050" equals a stock of 50 and counts as no change.
  SET_STOCK: ({ offer }, _list, value) => ({
    before: String(offer.stock),
    after: String(Number(value)),
    write: () => void Object.assign(offer, { stock: Number(value) }),
  }),
};

export function plan(one: Listed, list: string, action: unknown, value: unknown) {
  const change = CHANGES[text(action)];
  if (!change) throw new Refusal(422, 'There is no such change.');
  const { before, after, reason, warnings = [], write } = change(one, list, text(value));
  // A change that alters nothing is not eligible either. The write function is returned in both
  // cases, so the caller has to look at eligible before running it.
  return { before, after, reason: reason ?? null, warnings, eligible: !reason && before !== after, write };
}
