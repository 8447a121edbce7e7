/** How an order is made up of the orders of its shops. */
export interface OrderStructure {
  order_number: string;
  merchant_count: number;
  explanation: string;
  merchant_orders: {
    merchant: string;
    merchant_order_number?: string | null;
    status_text?: string | null;
    packages: { tracking_number: string }[] | null;
  }[];
}

export interface OrderTax {
  tax_total: string;
  note: string;
}

export interface OrderCustoms {
  any_cross_border: boolean;
  parts: { applies: boolean; text: string }[];
}
