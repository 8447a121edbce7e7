import type { AssetVertical } from './AssetListing';
import type { AssetSide } from './AssetOffer';

/** A conversation of a buyer and a seller about a listing. */
export interface AssetLeadThread {
  listing?: { title: string; listingId: string; vertical: AssetVertical; negotiable?: boolean | null } | null;
  you_are?: AssetSide | null;
  messages?: AssetLeadMessage[] | null;
  /** The cursor for the messages before these; null at the beginning of the conversation. */
  older_cursor?: string | null;
}

export interface AssetLeadMessage {
  message_id: string;
  body: string;
  mine: boolean;
  created_at: string;
  /** A warning by the server. */
  warning?: string | null;
}

/** A conversation, as lists show it. */
export interface AssetLeadSummary {
  lead_id: string;
  listing: { title: string };
  state?: string | null;
  messages?: { body: string }[] | null;
}
