import { typedAmount } from '@marevo/ui';
import type { BusinessPriceRequest } from '../../../records/business/wholesale';

const UNDECIDED = ['OPEN', 'QUOTED', 'COUNTERED'];

/** What a member who may order can do with a price request now. */
export function requestSteps({ status, can_accept, quotes }: BusinessPriceRequest) {
  const mayAnswer = status === 'QUOTED' && can_accept && quotes.at(-1)?.status === 'ACTIVE';
  return { accept: mayAnswer, counter: mayAnswer, withdraw: UNDECIDED.includes(status) };
}

/** A typed price as it is sent. Undefined if it isn't above zero. */
export function readPrice(typed: string): string | undefined {
  const price = typedAmount(typed, { cents: true });
  return Number(price) > 0 ? price : undefined;
}

/** A typed price for each product. */
export type TypedPrices = Record<string, string>;

export interface PriceAnswer {
  action: 'accept' | 'withdraw' | 'counter';
  /** The price that is answered. */
  quoteId: string | null;
  /** For a counter price only. */
  prices?: TypedPrices;
}

/** Whether the price request shows what the business has answered, for when the server's reply was lost. */
export function showsAnswer(
  { status, quotes }: BusinessPriceRequest,
  { action, quoteId, prices }: PriceAnswer,
): boolean {
  const latest = quotes.at(-1);
  // A colleague may have agreed to a later price.
  if (action === 'accept') return ['ACCEPTED', 'CONVERTED'].includes(status) && latest?.quote_id === quoteId;
  if (action === 'withdraw') return status === 'WITHDRAWN';
  const isOurs = latest?.lines.every((line) => Number(line.unit_price) === Number(prices?.[line.merchant_product_id]));
  return status === 'COUNTERED' && (isOurs || latest?.quote_id === quoteId);
}
