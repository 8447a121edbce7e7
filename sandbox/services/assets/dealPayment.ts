import type { AssetDeal, AssetDealPayment } from '../../records/assetDeal';
import { newId } from '../../records/newId';
import { text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import { networksFor } from '../money/networks';
import { phoneNumber } from '../phoneNumber';
import { checkVersion } from '../version';
import { changeDeal, isRunning } from './deals';

const OPEN = ['CREATED', 'PENDING', 'REQUIRES_ACTION'];
const MAY_BEGIN = ['CREATED', 'FAILED', 'CANCELLED', 'EXPIRED'];

/** The payment whose outcome is not known yet. */
export const openPayment = ({ payments: [latest] }: AssetDeal): AssetDealPayment | undefined =>
  latest && OPEN.includes(latest.state) ? latest : undefined;

/** The most that a way of paying takes at once. */
const limitOf = (rail: string) => (rail === 'CARD' ? 500_000_000 : 50_000_000);

/** How this price can be paid, from this phone; nothing when it is too high for Marevo, or in dollars. */
export function paymentMethods({ agreedPrice, currency }: AssetDeal, phone?: string | null): string[] | undefined {
  if (currency !== 'UGX') return undefined;
  const methods = [...networksFor(phone), 'CARD'].filter((rail) => Number(agreedPrice) <= limitOf(rail));
  return methods.length > 0 ? methods : undefined;
}

export const canPay = (deal: AssetDeal): boolean =>
  isRunning(deal) &&
  !deal.disputeOpen &&
  !openPayment(deal) &&
  MAY_BEGIN.includes(deal.paymentState) &&
  paymentMethods(deal) !== undefined;

/** A payment as clients read it, with the card page while it waits for the card. */
export const paymentView = ({ id, rail, state }: AssetDealPayment) => ({
  id,
  rail,
  state,
  ...(rail === 'CARD' && OPEN.includes(state) && { checkoutUrl: `https://pay.cards.marevo.test/${id}` }),
});

/** Begins the one payment of a deal, for exactly what the buyer has seen. A repeat gets that payment as it stands. */
export function payDeal(deal: AssetDeal, sent: Record<string, unknown>, isAssisted: boolean): AssetDealPayment {
  const [rail, key] = [text(sent.rail), text(sent.idempotency_key)];
  if (sent.confirm !== true) throw new Refusal(400, 'Confirm the payment first.');
  if (!key) throw new Refusal(400, 'This payment has no key of its own.');
  const known = deal.payments.find((one) => one.key === key);
  if (known?.rail === rail) return known;
  if (known) throw new Refusal(409, 'This key belongs to another payment.');
  if (openPayment(deal)) throw new Refusal(409, 'A payment for this is on its way. Do not start another one.');
  if (!canPay(deal)) throw new Refusal(409, 'This takes no payment now.');
  checkVersion(deal, sent.expected_version);
  if (sent.expected_amount !== deal.agreedPrice || sent.expected_currency !== deal.currency) {
    throw new Refusal(409, 'The price has changed. Check it before you pay.');
  }
  if (!paymentMethods(deal)?.includes(rail)) throw new Refusal(409, 'Choose another way to pay.');
  if (rail !== 'CARD' && !isAssisted) phoneNumber(text(sent.msisdn), 'msisdn');

  const payment = { id: newId('payment'), key, rail, state: rail === 'CARD' ? 'REQUIRES_ACTION' : 'PENDING' };
  changeDeal(deal, { payments: [payment, ...deal.payments], paymentState: payment.state });
  return payment;
}

/** A buyer who agrees to all that is on screen pays in the first way that takes this price. */
export function payAsAgreed(deal: AssetDeal): void {
  const { version, agreedPrice, currency } = deal;
  const seen = { expected_version: version, expected_amount: agreedPrice, expected_currency: currency };
  payDeal(deal, { ...seen, confirm: true, rail: paymentMethods(deal)?.[0], idempotency_key: newId('key') }, true);
}

/** What the provider says about the payment that waits. */
export function settlePayment(deal: AssetDeal, state: string): void {
  const payment = openPayment(deal);
  if (!payment) throw new Refusal(409, 'No payment waits here.');
  payment.state = state;
  changeDeal(deal, {
    paymentState: state,
    settlementState: state === 'CAPTURED' ? 'PENDING_COMPLETION' : deal.settlementState,
  });
}
