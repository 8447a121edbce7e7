/** An order to one shop that was being sent. It goes out again exactly as it was kept. */
export interface DirectOrderDraft {
  seller_merchant_id: string;
  operation_id: string;
  lines: { quantity: number; [field: string]: unknown }[];
  [field: string]: unknown;
}
