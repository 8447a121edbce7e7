/** Money is decimal text, as everywhere. */
type MoneyString = string;

export interface VehicleOption {
  /** One of the keys of `VEHICLES`. */
  preference: string;
  label: string;
  delivery_total: MoneyString;
}

export interface TimingOption {
  timing: string;
  label: string;
  after_hours?: boolean;
  delivery_total: MoneyString;
}

export interface ScheduleSlot {
  day: string;
  start: string;
  /** The day and the time, such as "Mon 4 Jan, 10:00 to 12:00". */
  label: string;
}

export interface ServiceOption {
  service: string;
  label: string;
  delivery_total: MoneyString;
  available: boolean;
  estimate?: { earliest?: string | null; latest?: string | null } | null;
  reason_text?: string | null;
  /** How many merchants the order has, and how many of them offer the service. */
  of?: number;
  available_for?: number;
}

/** The same item at a merchant that is nearer to the others. */
export interface NearerAlternative {
  current_merchant_product_id: string;
  alternative_merchant_product_id: string;
  current_price: MoneyString;
  alternative_price: MoneyString;
  quantity: number;
  why: string;
}

export interface MerchantShare {
  merchant_id: string;
  merchant: string;
  merchant_city?: string | null;
  from_another_city?: boolean;
}

/** What one way of getting the order costs, and which others there are. */
export interface DeliveryQuote {
  currency: string;
  mode: string;
  items_subtotal: MoneyString;
  delivery_total: MoneyString;
  order_total: MoneyString;
  delivery_quote?: { ref?: string | null; expires_at?: string | null } | null;
  delivery_timing?: string | null;
  delivery_scheduled_for?: string | null;
  motorcycles_used?: number | null;
  /** True if some items come from another city. */
  inter_city?: boolean;
  merchant_provided_delivery?: { available: boolean; delivery_total?: MoneyString; reason?: string | null } | null;
  merchant_free_delivery?: { total: MoneyString } | null;
  vehicle_options?: VehicleOption[] | null;
  vehicle_choice_required?: boolean;
  timing_options?: TimingOption[] | null;
  schedule_slots?: ScheduleSlot[] | null;
  scheduled_slot?: { label: string; start: string } | null;
  service_options?: ServiceOption[] | null;
  /** Set if the wanted service is not available. The price is then for the standard one. */
  requested_service_unavailable?: { reason_text?: string | null } | null;
  several_deliveries?: boolean;
  service_by_merchant?: MerchantShare[] | null;
  estimate_note?: string | null;
  factors_line?: string | null;
  notices: string[];
  nearer_alternatives: NearerAlternative[];
}
