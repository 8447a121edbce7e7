import { sampleWholesaleOffers } from '../samples/wholesaleGoods';
import { stateOf } from '../server/World';

/** Goods that a shop sells by the sack or the carton. Quantities are in such trade units. */
export interface WholesaleOffer {
  id: string;
  /** Offers of other shops for the same goods have the same id here. */
  productId: string;
  shopId: string;
  name: string;
  categoryId: string;
  price: number;
  /** Null if the goods are sold one by one, as the shop stocks them. */
  tradeUnit: string | null;
  /** Pieces in one trade unit. */
  pieces: number | null;
  pack: { quantity: number; unit: string } | null;
  /** What a buyer compares with the old spare part, such as its number. Null for other goods. */
  part: Record<string, string> | null;
  /** What a pack of medicine says of itself; null for other goods. */
  packFacts: { key: string; label: string; value: string }[] | null;
  minimum: number;
  multiple: number | null;
  stock: number;
  /** Lower prices for larger quantities, smallest quantity first. */
  tiers: { from: number; price: number }[];
  /** If false, the shop keeps these terms, but sells nothing. */
  enabled: boolean;
  /** Only for the shop's regular buyers. */
  isPrivate: boolean;
  /** Grows with every change. */
  version: number;
}

export const wholesaleOffersIn = stateOf<WholesaleOffer[]>(sampleWholesaleOffers);
