import type { DealPaymentBody } from '../../../api/calls/assetDeals';
import type { AssetDealRecord } from '../../../records/assets/AssetDeal';
import { accountVault } from '../../../session/accountVault';

// A payment for a vehicle or property, kept until the server shows what became of it, even if the app is closed. Until
// then only this same payment can be sent, which the server knows by its key and takes once.

export interface SentPayment {
  body: DealPaymentBody;
  /** The deal's newest payment before this one. */
  after: string | null;
}

const vaultOf = (account: string, dealId: string) =>
  accountVault('marevo_deal_payment_v1_', JSON.stringify([account, dealId]));

/** What the phone kept of an earlier payment is damaged: nobody can tell whether that payment went out. */
export class DamagedPaymentError extends Error {}

export async function readSentPayment(account: string, dealId: string): Promise<SentPayment | null> {
  const kept = await vaultOf(account, dealId).get();
  if (kept === null) return null;
  const payment = readRecord(kept);
  if (!payment?.body?.idempotency_key) throw new DamagedPaymentError();
  return payment;
}

function readRecord(text: string): SentPayment | null {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

/** To be done before the payment is sent: the app may be closed before the answer comes. */
export const keepSentPayment = (account: string, dealId: string, payment: SentPayment) =>
  vaultOf(account, dealId).set(JSON.stringify(payment));

export const forgetSentPayment = (account: string, dealId: string) => vaultOf(account, dealId).remove();

/** The server has a newer payment, or the deal takes none any more. */
export const isPaymentKnown = ({ after }: SentPayment, { latestPayment, closed }: AssetDealRecord): boolean =>
  closed || (latestPayment?.id ?? null) !== after;
