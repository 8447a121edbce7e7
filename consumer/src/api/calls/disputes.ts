import { path, query } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import { getLive, post } from '../call';

interface EvidenceRequirement {
  /** "NONE_REQUIRED" or "PHOTO_REQUIRED". Any other value allows photos and videos. */
  requirement: string;
  /** What the photos or videos must show. */
  items: readonly string[];
  /** What the listing named as included. */
  included_items?: readonly string[] | null;
  note?: string | null;
}

/** A customer's report of a problem with one line of an order. */
export interface Dispute {
  dispute_id: string;
  /** The number that the customer quotes. */
  case_number: string;
  dispute_type: string;
  type_label: string;
  order_line_id: string;
  /** A few words on where it stands. */
  headline?: string | null;
  /** Where it stands, in a whole sentence. */
  stage: string;
  latest_update?: string | null;
  overdue_text?: string | null;
  /** When the problem should be resolved. */
  estimate?: { from?: string | null; to: string } | null;
  estimate_text?: string | null;
  resolution?: { text: string } | null;
  refund_note?: string | null;
  evidence_requirement?: EvidenceRequirement | null;
  evidence?: readonly unknown[] | null;
  can_add_evidence?: boolean;
  evidence_needed?: boolean;
  can_reply?: boolean;
}

export const listDisputes = (orderId: string) =>
  getLive<{ disputes: Dispute[] }>(`/consumer/disputes${query({ orderId })}`);

export interface NewDispute {
  disputeType: string;
  /** Left out if the customer names no line. */
  orderLineId?: string;
  description: string;
  /** The dishes that the problem is about. */
  foodItemIds?: readonly string[];
}

export const openDispute = async (orderId: string, dispute: NewDispute) =>
  withRecord(post<Dispute>(path`/consumer/orders/${orderId}/disputes`, dispute));

export interface DisputeEvidence {
  kind: 'PHOTO' | 'VIDEO';
  /** The file in base64. */
  file: string;
}

export const addDisputeEvidence = async (disputeId: string, evidence: DisputeEvidence) =>
  withRecord(post<Dispute>(path`/consumer/disputes/${disputeId}/evidence`, evidence));

export const replyToDispute = async (disputeId: string, message: string) =>
  withRecord(post<Dispute>(path`/consumer/disputes/${disputeId}/reply`, { message }));
