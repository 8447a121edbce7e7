import { readResult } from '@marevo/ui/client';
import { isDefiniteRefusal, longRequestKey, paymentWork } from '@marevo/ui/writes';
import { type QueryClient, queryOptions } from '@tanstack/react-query';
import {
  type FeePayment,
  getSellerReturns,
  type NewFeePayment,
  paySaleFee,
  type SaleFee,
  type SellerReturn,
} from '../../api/calls/sellerReturns';
import { KEEP_MS } from '../hub/useHubPages';

/** The last payment of a fee. */
interface Attempt {
  key: string;
  /** The server is known to have it: a failure that it reports now is of this one. */
  hasArrived: boolean;
  /** An older payment had failed already: a failure that is read later may still be that one's. */
  isAfterFailure: boolean;
}

/** By return. They outlive the screen: a fee is not paid twice by whoever comes back to it. */
const attempts = new Map<string, Attempt>();

/** What this phone does about the fee of one return. */
export const feeWork = (caseId: string) => paymentWork(`sale-fee:${caseId}`);

export const isPending = (fee: SaleFee | null | undefined): boolean =>
  fee?.payment_status === 'PENDING' && fee.state !== 'PAID';

const hasFailed = (payment?: { payment_status?: string | null } | null) => payment?.payment_status === 'FAILED';

/** The server has this phone's last payment of the fee. */
export const hasArrived = (caseId: string): boolean => attempts.get(caseId)?.hasArrived === true;

/** Sends the last payment again, unless that is known to have failed: then this is another one. */
export async function payFee(one: SellerReturn, payment: Omit<NewFeePayment, 'idempotencyKey'>): Promise<FeePayment> {
  const { return_case_id: caseId, fee } = one;
  if (hasArrived(caseId) && hasFailed(fee)) attempts.delete(caseId);
  const last = attempts.get(caseId);
  const attempt = last ?? {
    key: `${longRequestKey()}-attempt`,
    hasArrived: false,
    isAfterFailure: hasFailed(fee),
  };
  attempts.set(caseId, attempt);
  try {
    const answer = await feeWork(caseId).pay(() => paySaleFee(caseId, { ...payment, idempotencyKey: attempt.key }));
    // Else the returns must show it first: a moment behind it, they still tell of the older failure.
    if (attempt.isAfterFailure && hasFailed(answer)) attempt.hasArrived = true;
    if (!last || !hasFailed(answer)) return answer;
  } catch (error) {
    if (isDefiniteRefusal(error)) attempts.delete(caseId);
    throw error;
  }
  // The last one had failed, and nobody knew: this tap is for a new one.
  attempts.delete(caseId);
  return payFee(withPayment(one, { payment_status: 'FAILED' }), payment);
}

/** The return, with its fee as an answer about the payment tells: followed on, unless that is known to have failed. */
export const withPayment = (one: SellerReturn, payment: FeePayment): SellerReturn => ({
  ...one,
  fee: one.fee && { ...one.fee, payment_status: hasFailed(payment) ? 'FAILED' : 'PENDING' },
});

/** Reads the returns, and from them what became of payments whose answer was lost. */
async function readReturns(): Promise<SellerReturn[]> {
  // A read that began before the payment ended says nothing of it.
  const unclear = [...attempts.keys()].map(feeWork).filter((work) => work.getView().isUnclear);
  const returns = await getSellerReturns();
  for (const { return_case_id, fee } of returns) {
    const attempt = attempts.get(return_case_id);
    const isKnown = isPending(fee) || fee?.state === 'PAID' || (hasFailed(fee) && !attempt?.isAfterFailure);
    if (attempt && isKnown) attempt.hasArrived = true;
  }
  for (const work of unclear) work.noteChecked();
  return returns;
}

export const returnsQuery = queryOptions({
  queryKey: ['c2c-returns'],
  queryFn: readReturns,
  retry: false,
  gcTime: KEEP_MS,
});

/** Reads the returns until they show the payment that this phone has made, and answers whether they do. */
export async function readPayment(queries: QueryClient, caseId: string): Promise<boolean> {
  const attempt = attempts.get(caseId);
  if (!attempt || attempt.hasArrived) return true;
  const { shows } = await readResult(queries, returnsQuery, () => attempt.hasArrived);
  // Reads are never further behind: a failure that they report from now on is of this payment.
  attempt.hasArrived = true;
  return shows;
}
