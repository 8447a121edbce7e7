/** Who carries the deliveries of an order. */
export interface DeliveryPartnerInfo {
  deliveries: {
    delivery_id: string;
    current_partner?: DeliveryPartner | null;
    contact?: { available: boolean } | null;
  }[];
  /** A note to show below each partner. */
  note?: string | null;
}

export interface DeliveryPartner {
  display_name: string;
  vehicle_type: string;
  vehicle_identifier?: string | null;
  /** Missing unless the customer wants to see it. */
  phone_number?: string | null;
}

/** The parts of an order that its shops cancelled. */
export interface MerchantCancellations {
  cancellations: MerchantCancellation[];
  /** A note to show below the other shops. */
  note?: string | null;
}

export interface MerchantCancellation {
  merchant_cancellation_id: string;
  reason: string;
  effective_at: string;
  refunds?: { amount: string; status: string }[] | null;
  refund_note?: string | null;
  /** Other shops that sell the same item. */
  alternatives?: { merchant_name: string; price: string }[] | null;
}
