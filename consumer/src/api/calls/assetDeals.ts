import { path, query } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type {
  AssetDealCheckout,
  AssetDealDetail,
  AssetDealPayment,
  AssetDealRecord,
  AssetDealSummary,
} from '../../records/assets/AssetDeal';
import type { AssetVertical } from '../../records/assets/AssetListing';
import { get, getLive, post } from '../call';

export const listAssetDeals = () => get<{ deals: AssetDealSummary[] }>('/consumer/assets/deals');

/** The customer's purchases and sales in one marketplace, as they stand now. */
export const getAssetDeals = (vertical: AssetVertical) =>
  getLive<{ deals?: AssetDealSummary[] | null }>(`/consumer/assets/deals${query({ vertical })}`);

export const getAssetDeal = async (dealId: string) => getLive<AssetDealDetail>(path`/consumer/assets/deals/${dealId}`);

export const getDealCheckout = async (dealId: string) =>
  getLive<AssetDealCheckout>(path`/consumer/assets/deals/${dealId}/checkout`);

export const getDealPayment = async (dealId: string, paymentId: string) =>
  getLive<AssetDealPayment>(path`/consumer/assets/deals/${dealId}/payments/${paymentId}`);

/** All that decides a payment. Every try sends the same values, with the same key, until the outcome is known. */
export interface DealPaymentBody {
  rail: string;
  /** Left out while an agent shops: the customer is asked on their own phone. */
  msisdn?: string;
  confirm: true;
  idempotency_key: string;
  expected_amount: string;
  expected_currency: string;
  expected_version: AssetDealRecord['version'];
}

export const payDeal = async (dealId: string, payment: DealPaymentBody) =>
  withRecord(post<AssetDealPayment>(path`/consumer/assets/deals/${dealId}/pay`, payment));

interface DealEvidence {
  note: string;
  version: AssetDealRecord['version'];
  /** A photo in base64. */
  document?: { category: string; data: string };
}

export const sendDealEvidence = async (dealId: string, step: string, { note, version, document }: DealEvidence) =>
  post(path`/consumer/assets/deals/${dealId}/milestones/${step}`, {
    expected_version: version,
    note,
    confirm: true,
    document,
  });

export const confirmDealReceipt = async (dealId: string, version: AssetDealRecord['version']) =>
  post(path`/consumer/assets/deals/${dealId}/confirm-receipt`, { confirm: true, expected_version: version });

export const reportDealProblem = async (dealId: string, problem: { kind: string; description: string }) =>
  post<{ caseId?: unknown } | null>(path`/consumer/assets/deals/${dealId}/dispute`, problem);

export const withdrawDeal = async (dealId: string, reason: string) =>
  post(path`/consumer/assets/deals/${dealId}/withdraw`, { reason });
