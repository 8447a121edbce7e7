/** The tabs of the buying home. */
export type BuyTab = 'shop' | 'suppliers' | 'orders' | 'again' | 'lists' | 'saved' | 'prices' | 'approvals';

export interface RestockProduct {
  productId: string;
  name: string;
  merchantProductId: string;
}

/** A product of the shop, to give one buyer a special price for its wholesale offer. */
export interface SpecialPriceProduct {
  merchantProductId: string;
  offerId: string;
}

/** While an agent buys, only the first two have an effect. */
interface WholesaleParams {
  buyTab?: BuyTab;
  /** Opens the tab "orders" with the past orders. */
  pastOrders?: boolean;
  wholesaleSide?: 'BUY' | 'SELL';
  sellTab?: string;
  /** Shows spare parts alone. */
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
