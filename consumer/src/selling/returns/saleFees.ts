import { longRequestKey, paymentWork } from '@marevo/ui/writes';
import { getSellerReturns, type SaleFee, type SellerReturn } from '../../api/calls/sellerReturns';

/** The last payment of a fee. */
interface Attempt {
  key: string;
  /** The server is known to have it: a failure that it reports now is of this one. */
  hasArrived: boolean;
}

/** By return. They outlive the screen: a fee is not paid twice by whoever comes back to it. */
const attempts = new Map<string, Attempt>();

/** What this phone does about the fee of one return. */
export const feeWork = (caseId: string) => paymentWork(`sale-fee:${caseId}`);

export const isPending = (fee: SaleFee | null | undefined): boolean =>
  fee?.payment_status === 'PENDING' && fee.state !== 'PAID';

/** The payment to send now: the last one again, unless the server has reported that it failed. */
export function attemptToPay({ return_case_id: caseId, fee }: SellerReturn): Attempt {
  const last = attempts.get(caseId);
  const hasFailed = last?.hasArrived && fee?.payment_status === 'FAILED';
  if (last && !hasFailed) return last;
  const attempt = { key: `${longRequestKey()}-attempt`, hasArrived: false };
  attempts.set(caseId, attempt);
  return attempt;
}

/** The server has refused the payment. The next one is another. */
export const forgetAttempt = (caseId: string) => void attempts.delete(caseId);

/** Reads the returns, and from them what became of payments whose answer was lost. */
export async function readReturns(): Promise<SellerReturn[]> {
  // A read that began before the payment ended says nothing of it.
  const unclear = [...attempts.keys()].map(feeWork).filter((work) => work.getView().isUnclear);
  const returns = await getSellerReturns();
  for (const { return_case_id, fee } of returns) {
    const attempt = attempts.get(return_case_id);
    if (attempt && (isPending(fee) || fee?.state === 'PAID')) attempt.hasArrived = true;
  }
  for (const work of unclear) work.noteChecked();
  return returns;
}
