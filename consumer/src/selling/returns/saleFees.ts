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
  /** The server is known to have this payment, so a failure that it reports now belongs to it. */
  hasArrived: boolean;
  /** An older payment had failed before, so a failure that is read later may still belong to that one. */
  isAfterFailure: boolean;
}

/** By the id of the return. Kept outside the screen, so that a seller who comes back to it doesn't pay a fee twice. */
const attempts = new Map<string, Attempt>();

/** What this phone does about the fee of one return. */
export const feeWork = (caseId: string) => paymentWork(`sale-fee:${caseId}`);

export const isPending = (fee: SaleFee | null | undefined): boolean =>
  fee?.payment_status === 'PENDING' && fee.state !== 'PAID';

const hasFailed = (payment?: { payment_status?: string | null } | null) => payment?.payment_status === 'FAILED';

/** The server has this phone's last payment of the fee. */
export const hasArrived = (caseId: string): boolean => attempts.get(caseId)?.hasArrived === true;

/** Sends the last payment again. If that is known to have failed, makes a new one. */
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
    // After any other answer, the returns must show the payment first. For a moment, they still report the old failure.
    if (attempt.isAfterFailure && hasFailed(answer)) attempt.hasArrived = true;
    if (!last || !hasFailed(answer)) return answer;
  } catch (error) {
    if (isDefiniteRefusal(error)) attempts.delete(caseId);
    throw error;
  }
  // The last payment had failed without anybody knowing, so this tap makes a new one.
  attempts.delete(caseId);
  return payFee(withPayment(one, { payment_status: 'FAILED' }), payment);
}

/** The return with the new state of the payment in its fee: pending, unless the payment is known to have failed. */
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

/** Reads the returns until they show the payment that this phone has made, and returns whether they do. */
export async function readPayment(queries: QueryClient, caseId: string): Promise<boolean> {
  const attempt = attempts.get(caseId);
  if (!attempt || attempt.hasArrived) return true;
  const { shows } = await readResult(queries, returnsQuery, () => attempt.hasArrived);
  // Reads never lag behind for longer, so a failure that they report from now on belongs to this payment.
  attempt.hasArrived = true;
  return shows;
}
