/*
 * Describes an offer as the card components use it and builds such offers from a block. cardsOf
 * normalises the lists, while the other fields are copied as they came, so the type is a claim
 * about them and not a check. Code that computes with those fields therefore converts them first,
 * as cardFacts does with numberOf.
 */
import { recordsOf, textsOf } from '../../../records/assistant/blockFields';
import type { ShopAssistantBlock } from '../../../records/assistant/ShopAssistantMessage';
import type { OfferReason } from '../../../texts/offerReasons';

/** An offer that the assistant found. */
export interface ShopAssistantCard {
  merchant_product_id: string;
  product_id: string;
  name: string;
  /**
   * May be text as well as a number, so it goes through amountOf before it is formatted.
   */
  price: number | string;
  merchant_name?: string | null;
  photo_url?: string | null;
  sponsored?: boolean;
  paid_placement_id?: string | null;
  highlights: string[];
  reasons: OfferReason[];
  trade_offs: OfferReason[];
  availability?: string;
  availability_confirmed_at?: string | null;
  checked_at?: string | null;
  /** How many pieces the request needs. */
  units_needed?: number | null;
  /** "NOT_REQUESTED", "EXACT" or another code. */
  quantity_fit?: string | null;
  pack_label?: string | null;
  proximity_basis?: string | null;
  road_distance_km?: number | null;
  item_subtotal?: number | null;
  delivered_total?: number | null;
  budget_status?: string | null;
  rating?: number | string | null;
  review_count?: number | null;
  /**
   * Left unknown, like video below, because cardVideos checks the entries one by one.
   */
  videos?: unknown;
  video?: unknown;
  actions: { type?: unknown }[];
}

/**
 * The spread has to come first: the normalised lists after it replace the raw ones. ProductCard
 * calls some and reads length on them directly.
 */
export const cardsOf = (block: ShopAssistantBlock): ShopAssistantCard[] =>
  recordsOf(block.cards).map((card) => ({
    ...(card as unknown as ShopAssistantCard),
    highlights: textsOf(card.highlights),
    reasons: recordsOf(card.reasons) as unknown as OfferReason[],
    trade_offs: recordsOf(card.trade_offs) as unknown as OfferReason[],
    actions: recordsOf(card.actions),
  }));
