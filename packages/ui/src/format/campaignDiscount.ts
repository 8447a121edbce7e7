import { exactHundredths } from './hundredths';

export type Price = number | string | null | undefined;

export type CampaignDiscount =
  | { kind: 'NO_REFERENCE' }
  | { kind: 'INVALID' }
  | { kind: 'NOT_A_DISCOUNT'; reference: number; price: number }
  | { kind: 'DISCOUNT'; reference: number; price: number; savings: number; percent: number };

/**
 * Compares a campaign price with its reference price, in whole hundredths so that no rounding error enters.
 * @public
 */
export function campaignDiscount(referencePrice: Price, campaignPrice: Price): CampaignDiscount {
  const reference = hundredths(referencePrice);
  if (reference === 'missing') return { kind: 'NO_REFERENCE' };
  const price = hundredths(campaignPrice);
  if (!isPositive(reference) || !isPositive(price)) return { kind: 'INVALID' };

  const prices = { reference: reference / 100, price: price / 100 };
  if (price >= reference) return { kind: 'NOT_A_DISCOUNT', ...prices };
  const savings = reference - price;
  const percent = Number((BigInt(savings) * 100n) / BigInt(reference));
  return { kind: 'DISCOUNT', ...prices, savings: savings / 100, percent };
}

function hundredths(price: Price): number | 'missing' | 'unreadable' {
  const text = priceText(price);
  if (!text) return 'missing';
  return exactHundredths(text) ?? 'unreadable';
}

function priceText(price: Price): string {
  if (typeof price === 'number') return Number.isFinite(price) ? price.toFixed(2) : '';
  return price?.trim().replaceAll(',', '') ?? '';
}

const isPositive = (value: number | string): value is number => typeof value === 'number' && value > 0;
