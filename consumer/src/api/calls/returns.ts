import type { HandoverPlace } from '@marevo/ui';
import { path } from '@marevo/ui/client';
import { harmless } from '@marevo/ui/writes';
import type { ReturnableItem, ReturnPreview } from '../../records/orders/returnRecords';
import { ask, getLive, post } from '../call';

/** The items of an order, with what may go back and what is on its way back. */
export async function getOrderReturns(orderId: string): Promise<ReturnableItem[]> {
  const answer = await getLive<{ items?: ReturnableItem[] | null } | null>(path`/consumer/orders/${orderId}/returns`);
  return answer?.items ?? [];
}

/** Names an item of an order in the paths of returns. */
export interface ReturnedItem {
  orderId: string;
  itemId: string;
}

const itemPath = ({ orderId, itemId }: ReturnedItem) => path`/consumer/orders/${orderId}/items/${itemId}`;

export const acceptEquipment = async (item: ReturnedItem) =>
  post(`${itemPath(item)}/accept-equipment`, { accepted: true });

export interface ReturnPoint {
  id: string;
  name: string;
  address?: string | null;
  /** Where the customer collected the item. */
  original?: boolean;
  nearest?: boolean;
}

export interface ReturnDestinations {
  /** "MERCHANT": the customer collected the item at the shop, and takes it back there. */
  original_method?: string | null;
  options: ReturnPoint[];
}

export const getReturnDestinations = async (item: ReturnedItem) =>
  getLive<ReturnDestinations>(`${itemPath(item)}/return-destinations`);

export type ReturnReason =
  | 'WRONG_ITEM'
  | 'NOT_AS_DESCRIBED'
  | 'DEFECTIVE'
  | 'MISSING_PARTS'
  | 'DAMAGED_ON_ARRIVAL'
  | 'WRONG_SIZE_OR_VARIANT'
  | 'CHANGED_MIND'
  | 'OTHER';

export type ReturnCondition = 'UNOPENED' | 'OPENED_UNUSED' | 'USED_GOOD' | 'USED_DAMAGED' | 'DAMAGED' | 'INCOMPLETE';

/** What the customer has chosen so far. */
export interface ReturnChoices {
  quantity?: number;
  reasonCode?: ReturnReason;
  declaredCondition?: ReturnCondition;
  originalPackagingAvailable?: boolean;
  destinationType?: 'PUDO_STATION';
  destinationId?: string;
}

export const previewReturn = async (item: ReturnedItem, choices: ReturnChoices) =>
  ask<ReturnPreview>(`${itemPath(item)}/return-preview`, choices);

interface ReturnRequest {
  reason: string;
  choices: ReturnChoices;
  /** The fee that the preview showed. */
  acceptedReturnFee: string;
}

export const requestReturn = async (item: ReturnedItem, { reason, choices, acceptedReturnFee }: ReturnRequest) =>
  post<{ return_case_id?: string } | null>(`${itemPath(item)}/returns`, { reason, ...choices, acceptedReturnFee });

/** Asks to return a thing that was bought from a person. */
export const requestPersonalReturn = async (item: ReturnedItem, reason: string) =>
  post(`${itemPath(item)}/c2c-return`, { reason });

export interface ReturnEvidence {
  kind: 'PHOTO' | 'VIDEO';
  /** The whole file in base64. */
  file: string;
}

export const addReturnEvidence = async (caseId: string, evidence: ReturnEvidence) =>
  post(path`/consumer/returns/${caseId}/evidence`, evidence);

/** `pin` is read out by the staff who take the item. */
export const handOverReturn = async (caseId: string, handover: HandoverPlace & { pin: string }) =>
  post(path`/consumer/item-returns/${caseId}/hand-over`, handover);

export const choosePayout = async (caseId: string) =>
  post(path`/consumer/returns/${caseId}/payout-choice`, { choice: 'REFUND' });

/** The PIN with which the customer collects an item that comes back to them. */
export const getCollectionPin = async (caseId: string) =>
  harmless(post<{ pin?: string } | null>(path`/consumer/returns/${caseId}/collection-pin`, {}));

export const cancelReturn = async (caseId: string) => post(path`/consumer/returns/${caseId}/cancel`, {});
