/** A product that the customer keeps for later. */
export interface SavedItem {
  saved_item_id: string;
  product_id: string;
  quantity: number;
  notes?: string | null;
  target_purchase_date?: string | null;
}
