export interface NonPhysicalItem {
  id: string;
  /** "DIGITAL"; anything else is a service. */
  kind: string;
  state: string;
  scheduled_for?: string | null;
  location_note?: string | null;
  can_open?: boolean;
}

export interface NonPhysicalOrderItems {
  /** Whether the payment of the order is confirmed. */
  paid: boolean;
  items?: NonPhysicalItem[] | null;
}

export interface DigitalOpenResult {
  /** "DOWNLOAD" with a `url`, or "ACCESS" with `access_instructions`. */
  kind: string;
  url?: string | null;
  access_instructions?: string | null;
}
