import { path, query } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { AssetLeadSummary, AssetLeadThread } from '../../records/assets/AssetLead';
import type { AssetVertical } from '../../records/assets/AssetListing';
import { getLive, post } from '../call';

interface LeadMessage {
  message: string;
  /** Stays the same on each try of one text, until the outcome is known. */
  requestId: string;
}

const messageBody = ({ message, requestId }: LeadMessage) => ({ message, request_id: requestId });

/** Asks the seller of a listing. The first question opens a conversation. */
export const contactAssetSeller = async (listingId: string, question: LeadMessage) =>
  withRecord(post<{ leadId?: string }>(path`/consumer/assets/listings/${listingId}/contact`, messageBody(question)));

/** The latest messages, or the ones before the given cursor. */
export const getAssetLead = async (leadId: string, before?: string) =>
  getLive<AssetLeadThread>(path`/consumer/assets/leads/${leadId}` + query({ paged: 1, limit: 50, before }));

export const sendLeadMessage = async (leadId: string, message: LeadMessage) =>
  post(path`/consumer/assets/leads/${leadId}/messages`, messageBody(message));

/** What the customer asked sellers. */
export const getAssetInquiries = (vertical: AssetVertical) =>
  getLive<{ leads?: AssetLeadSummary[] | null }>(`/consumer/assets/inquiries${query({ vertical })}`);

/** Buyers who wrote to the customer. Closed while an agent shops. */
export const getSellerLeads = (vertical: AssetVertical) =>
  getLive<{ leads?: AssetLeadSummary[] | null }>(`/consumer/assets/selling/leads${query({ vertical })}`);
