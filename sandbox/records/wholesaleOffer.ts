import { sampleWholesaleOffers } from '../samples/wholesaleGoods';
import { stateOf } from '../server/World';

/** Goods that a shop sells by the sack or the carton. Quantities are in such trade units. */
export interface WholesaleOffer {
  id: string;
  /** The same goods of other shops have it too. */
  productId: string;
  shopId: string;
  name: string;
  categoryId: string;
  price: number;
  /** Null: sold one by one, as it stands in the shop's stock. */
  tradeUnit: string | null;
  /** Pieces in one trade unit. */
  pieces: number | null;
  pack: { quantity: number; unit: string } | null;
  /** Of a spare part, by which a buyer compares it with the old one. */
  part: Record<string, string> | null;
  /** What a pack of medicine says of itself; null for other goods. */
  packFacts: { key: string; label: string; value: string }[] | null;
  minimum: number;
  multiple: number | null;
  stock: number;
  /** Lower prices from a quantity on, smallest first. */
  tiers: { from: number; price: number }[];
  /** Off: the shop keeps the terms, and sells none. */
  enabled: boolean;
  /** Only for the shop's regular buyers. */
  isPrivate: boolean;
  /** Grows with every change. */
  version: number;
}

export const wholesaleOffersIn = stateOf<WholesaleOffer[]>(sampleWholesaleOffers);
