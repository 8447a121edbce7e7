export interface Reminder {
  reminder_id: string;
  /** "DATE", "PRICE_BELOW" or "BACK_IN_STOCK". */
  trigger_type: string;
  target_date?: string | null;
  /** In UGX. */
  threshold_value?: number | null;
  merchant_product_id?: string | null;
  note?: string | null;
  /** "ACTIVE", "TRIGGERED", "CANCELLED" or "EXPIRED". */
  status: string;
}
