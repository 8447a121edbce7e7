/** The tabs of the buying home. */
export type BuyTab = 'shop' | 'suppliers' | 'orders' | 'again' | 'lists' | 'saved' | 'prices' | 'approvals';

export interface RestockProduct {
  productId: string;
  name: string;
  merchantProductId: string;
}

/** A product of the shop, for whose wholesale offer a buyer gets a price of its own. */
export interface SpecialPriceProduct {
  merchantProductId: string;
  offerId: string;
}

/** While an agent buys, only the first two have an effect. */
interface WholesaleParams {
  buyTab?: BuyTab;
  /** Leads to the orders of the past, among the "orders". */
  pastOrders?: boolean;
  wholesaleSide?: 'BUY' | 'SELL';
  sellTab?: string;
  /** Spare parts alone. */
  parts?: boolean;
  restock?: RestockProduct;
  specialPriceProduct?: SpecialPriceProduct;
  farm?: boolean;
}

interface PurchaseOrderParams {
  id: string;
  side?: 'BUYER' | 'SELLER';
  /** Opens the goods check at once. */
  receiving?: boolean;
}

/** The screens that an agent can open, and their parameters. */
export type WholesaleRouteParams = {
  Wholesale: WholesaleParams | undefined;
  WholesaleOfferDetail: { offerId: string };
  WholesalerCatalogue: { merchantId: string };
  PurchaseOrder: PurchaseOrderParams;
};

export type WholesaleRoute = keyof WholesaleRouteParams;
