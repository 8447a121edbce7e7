import type { TradeUnit } from '@marevo/ui/trade';

/** What a shop picks, packs and sends for one order. */
export interface WarehouseSheet {
  /** The version of the order. */
  version: number;
  can_ship: boolean;
  /** The order may leave in several parts. */
  partial_allowed: boolean;
  lifecycle: string;
  pick_list: PickLine[];
  shipments: Shipment[];
}

export interface PickLine {
  line_id: string;
  product_name: string;
  photo_url: string | null;
  trade_unit?: TradeUnit | null;
  units_per_trade_unit?: number | null;
  /** How many trade units are still to be packed. */
  remaining: number;
}

export interface Shipment {
  shipment_id: string;
  version: number;
  /** "STAGED" waits for its collection; "CANCELLED" was undone. */
  status: 'PICKING' | 'PACKED' | 'STAGED' | 'DISPATCHED' | 'CANCELLED';
  package_count?: number | null;
  lines: { po_line_id: string; quantity: number }[];
}
