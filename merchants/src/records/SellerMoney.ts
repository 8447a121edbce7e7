/** What a shop earns with an order, as its own tools read it. */
export type SellerMoney = Record<string, unknown>;
