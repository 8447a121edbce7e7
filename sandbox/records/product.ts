/** The marketplaces whose goods come from shops. */
export type GoodsVertical = 'SHOP' | 'BUILD' | 'HEALTH' | 'FARM' | 'MOTORS';

/** A product as one shop sells it. Carts and orders name the offer. */
export interface Offer {
  id: string;
  shopId: string;
  price: number;
  stock: number;
  /** Why the price is lower than usual. */
  campaign?: { name: string; priceBefore: number };
  /** A film that the shop made of it, in `pictures/`. */
  video?: { file: string; seconds: number };
}

export interface Product {
  id: string;
  name: string;
  categoryId: string;
  /** Other words for it, by which people ask for it too. */
  alsoCalled?: string;
  /** The product whose picture is shown in place of its own: all sizes look the same. */
  picture?: string;
  /** "EATS": a dish of a restaurant. */
  vertical: GoodsVertical | 'EATS';
  brand?: string;
  /** What tells the product from others of its model, such as { Colour: 'black' }. */
  variant?: { model: string; options: Record<string, string> };
  rating?: { average: number; count: number };
  offers: Offer[];
}
