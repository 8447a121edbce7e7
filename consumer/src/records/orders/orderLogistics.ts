import type { EstimateWindow } from './estimateWindow';

/** How the delivery of an order changed on its way. */
export interface OrderLogistics {
  updates: RerouteUpdate[];
  split_deliveries?: SplitDelivery[] | null;
  intercity?: IntercityTrip[] | null;
}

/** A parcel that may go to another pickup point. */
export interface RerouteUpdate {
  case_id: string;
  message: string;
  pickup_point?: string | null;
  /** Whether the customer may accept or decline it now. */
  can_respond: boolean;
}

export interface SplitDelivery {
  fulfillment_group_id: string;
  split: boolean;
  summary?: string | null;
  legs: SplitLeg[] | null;
}

/** The part of a delivery that one delivery partner brings. */
export interface SplitLeg {
  leg_id: string;
  status: string;
  /** Counted from 0. */
  parallel_index: number;
  items: { quantity: number; name: string }[] | null;
}

export interface IntercityTrip {
  fulfillment_group_id: string;
  /** "BEING_REPLANNED" or another value. */
  status: string;
  estimated_arrival?: EstimateWindow | null;
}

export const isDelivered = ({ status }: SplitLeg): boolean => status === 'ARRIVED' || status === 'COMPLETED';
