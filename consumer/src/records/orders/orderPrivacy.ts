/** Who carries the deliveries of an order. */
export interface DeliveryPartnerInfo {
  deliveries: {
    delivery_id: string;
    current_partner?: DeliveryPartner | null;
    contact?: { available: boolean } | null;
  }[];
  /** Stands under each partner. */
  note?: string | null;
}

export interface DeliveryPartner {
  display_name: string;
  vehicle_type: string;
  vehicle_identifier?: string | null;
  /** Only while the customer wants to see it. */
  phone_number?: string | null;
}

/** The parts of an order that its shops cancelled. */
export interface MerchantCancellations {
  cancellations: MerchantCancellation[];
  /** Stands under the other shops. */
  note?: string | null;
}

export interface MerchantCancellation {
  merchant_cancellation_id: string;
  reason: string;
  effective_at: string;
  refunds?: { amount: string; status: string }[] | null;
  refund_note?: string | null;
  /** Who sells the same. */
  alternatives?: { merchant_name: string; price: string }[] | null;
}
