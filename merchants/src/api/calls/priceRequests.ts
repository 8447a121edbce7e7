/*
 * Carries the talks over a price, with the buyer's calls under `/rfqs` and the shop's under
 * `/seller/rfqs`. Apart from creating a request and ordering from it, each step sends
 * `expected_quote_id`, the quote its user acted on. Calls whose result the caller needs, such as a
 * new order's id, go through `withRecord`.
 */
import { path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { MerchantPriceRequest } from '../../records/PriceRequest';
import { getLive, post } from '../call';

// A buyer asks shops for a different price; they answer with quotes until one side accepts.

interface PricedLine {
  merchant_product_id: string;
  quantity: number;
  /**
   * A text, unlike `quantity`, so don't add or multiply it as it stands.
   */
  unit_price: string;
}

export interface NewPriceRequest {
  seller_merchant_ids: string[];
  lines: { merchant_product_id: string; quantity: number }[];
  note?: string;
}

/** The newest quote that the user saw; null if there is none. */
type SeenQuote = string | null;

export interface CounterOffer {
  expected_quote_id: SeenQuote;
  lines: PricedLine[];
  terms?: string;
}

export const listRfqs = () => getLive<{ rfqs: MerchantPriceRequest[] }>('/merchants/wholesale/rfqs');

/**
 * One call can ask several shops. The answer lists `created` and `refused` apart, so look at
 * `refused` even when the call succeeds.
 */
export const createRfqs = (request: NewPriceRequest) =>
  withRecord(post<{ created: unknown[]; refused: { reason: string }[] }>('/merchants/wholesale/rfqs', request));

export const counterRfq = async (id: string, counter: CounterOffer) =>
  post(path`/merchants/wholesale/rfqs/${id}/counter`, counter);

/**
 * The order's id may be absent or null here, so test it before opening the order; `orderFromRfq`
 * declares it as given.
 */
export const acceptRfq = async (id: string, expected_quote_id: SeenQuote) =>
  withRecord(
    post<{ purchase_order_id?: string | null }>(path`/merchants/wholesale/rfqs/${id}/accept`, { expected_quote_id }),
  );

export const orderFromRfq = async (id: string) =>
  withRecord(post<{ purchase_order_id: string }>(path`/merchants/wholesale/rfqs/${id}/order`));

export const withdrawRfq = async (id: string, expected_quote_id: SeenQuote) =>
  post(path`/merchants/wholesale/rfqs/${id}/withdraw`, { expected_quote_id });

export const sellerRfqs = () => getLive<{ rfqs: MerchantPriceRequest[] }>('/merchants/wholesale/seller/rfqs');

export const quoteRfq = async (id: string, quote: CounterOffer & { valid_until: string }) =>
  post(path`/merchants/wholesale/seller/rfqs/${id}/quote`, quote);

export const sellerAcceptRfq = async (id: string, expected_quote_id: SeenQuote) =>
  post(path`/merchants/wholesale/seller/rfqs/${id}/accept`, { expected_quote_id });

export const declineRfq = async (id: string, expected_quote_id: SeenQuote) =>
  post(path`/merchants/wholesale/seller/rfqs/${id}/decline`, { expected_quote_id });
