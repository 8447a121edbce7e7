import type { MoneyString } from './MoneyString';
import type { DeliveryMode, PurchaseOrderApprovalCheck } from './PurchaseOrder';

/** What a draft costs today, with delivery. */
export interface PurchaseOrderQuote {
  /** The version of the order that was priced. For another one, the quote says nothing. */
  version: number;
  lines: { merchant_product_id: string; line_total: MoneyString }[];
  goods_total: MoneyString;
  /** Null while no delivery is chosen. */
  total: MoneyString | null;
  meets_minimum_order_value: boolean;
  minimum_order_value: MoneyString | null;
  /** Mobile money may pay the total. */
  within_payment_limit: boolean;
  delivery_options: { MAREVO_DELIVERY: MarevoDeliveryOption; WHOLESALER_FREE_DELIVERY: { available: boolean } };
  chosen_delivery_mode: DeliveryMode | null;
  /** "AUTO" or the preference of a vehicle. */
  chosen_vehicle: string | null;
  wholesaler_pays_marevo_delivery: boolean;
  destination: { label: string; address: string } | null;
  approval?: PurchaseOrderApprovalCheck | null;
}

export interface MarevoDeliveryOption {
  available: boolean;
  fee: MoneyString | null;
  reason: string | null;
  vehicle_choice_required: boolean;
  vehicle_options: { preference: string; label: string; delivery_total: MoneyString }[];
  /** The goods travel between cities. */
  inter_city: boolean;
  notices: string[];
}

/** A change of a draft. Fields that are left out stay as they are. */
export interface PurchaseOrderChange {
  /** A line that is left out is removed from the order. */
  lines?: { merchant_product_id: string; quantity: number }[] | null;
  destination_type?: 'PUDO_STATION' | 'MERCHANT_LOCATION';
  pudo_station_id?: string;
  /** Null: the registered place of the business. */
  delivery_location_id?: string | null;
  delivery_mode?: DeliveryMode;
  /** Empty: Marevo chooses the vehicle. */
  delivery_options?: { vehicle_preference?: string };
  cost_centre?: string;
}
