import { SessionChangedError } from '@marevo/ui';
import { path, query } from '@marevo/ui/client';
import type {
  InstalmentCancellationQuote,
  InstalmentPreview,
  InstalmentPurchasePage,
  InstalmentReceiptPage,
} from '../../records/payments/instalmentRecords';
import type { ReceiptDocument } from '../../records/payments/receiptDocument';
import { apiFetchLive } from '../apiFetch';
import { getLive } from '../call';
import { captureSessionGuard, getCustomerScope } from '../clientSession';

// Only the customer who signed in on this phone can pay bit by bit. Each call names the account whose screen makes it.
// While an agent shops, nobody is signed in here, so nothing is sent.

async function asCustomer<Answer>(
  scope: string,
  call: () => Promise<Answer>,
  isMeant: (answer: Answer) => boolean = () => true,
): Promise<Answer> {
  const isSameSession = captureSessionGuard();
  if (!scope || getCustomerScope() !== scope) throw new Error('Sign in again.');
  const answer = await call();
  if (!isSameSession() || getCustomerScope() !== scope || !isMeant(answer))
    throw new SessionChangedError('Account changed.');
  return answer;
}

const send = <Answer>(to: string, body?: object) => apiFetchLive<Answer>(to, { method: 'POST', ...(body && { body }) });

/** What is to be paid bit by bit. */
export interface InstalmentSource {
  path: 'goods-cart' | 'personal-listing' | 'personal-basket' | 'asset-deal';
  /** The id of the cart, listing or deal; "basket" for the second-hand basket. */
  source: string;
}

export const previewInstalments = (scope: string, { path: kind, source }: InstalmentSource) =>
  asCustomer(scope, () => getLive<InstalmentPreview>(`/consumer/instalments/preview${query({ path: kind, source })}`));

export const instalmentPurchases = (scope: string, after?: string) =>
  asCustomer(scope, () => getLive<InstalmentPurchasePage>(`/consumer/instalments/purchases${query({ after })}`));

export const instalmentReceipts = (scope: string, id: string, after?: string) =>
  asCustomer(scope, () =>
    getLive<InstalmentReceiptPage>(path`/consumer/instalments/purchases/${id}/receipts` + query({ after })),
  );

export const instalmentReceiptPdf = (scope: string, id: string, receiptId: string) =>
  asCustomer(scope, () =>
    getLive<ReceiptDocument>(path`/consumer/instalments/purchases/${id}/receipts/${receiptId}/pdf`),
  );

export const previewInstalmentCancellation = (scope: string, id: string) =>
  asCustomer(scope, () =>
    getLive<InstalmentCancellationQuote>(path`/consumer/instalments/purchases/${id}/cancel-preview`),
  );

export const confirmInstalmentCancellation = (scope: string, id: string, quoteHash: string) =>
  asCustomer(scope, () => send(path`/consumer/instalments/purchases/${id}/cancel`, { quoteHash }));

/** Makes the server ask the provider what became of a payment. */
export const checkInstalmentPayment = (scope: string, id: string) =>
  asCustomer(
    scope,
    () => send<{ id: string } | null>(path`/consumer/instalments/purchases/${id}/check-payment`),
    (answer) => answer?.id === id,
  );

export const resumeInstalmentCard = (scope: string, id: string) =>
  asCustomer(scope, () =>
    send<{ checkout_url?: string | null } | null>(path`/consumer/instalments/purchases/${id}/resume-card`),
  );

/** @public */
export const createInstalmentPurchase = (scope: string, body: object) =>
  asCustomer(scope, () => send('/consumer/instalments/purchases', body));

/** @public */
export const payInstalmentPurchase = (scope: string, id: string, body: object) =>
  asCustomer(scope, () => send(path`/consumer/instalments/purchases/${id}/pay`, body));
