import { formatUgx } from '@marevo/ui';

export const DESTINATION_OPTION_LABELS = {
  COLLECT_AT_PUDO: 'Collect at this PUDO',
  OTHER_PUDO: 'Collect at another PUDO',
  DOOR: 'Deliver to my door',
};

export interface DestinationOption {
  option: string;
  available: boolean;
  /** What it costs more than the current option, as decimal text; below zero, money comes back. */
  difference: string;
  reason?: string | null;
}

/** A delivery that may end elsewhere. */
export interface DestinationGroup {
  fulfillment_group_id: string;
  at_destination_pudo: boolean;
  current: string;
  /** False once the last part of the delivery has started. */
  can_change: boolean;
  options: DestinationOption[];
}

export interface DestinationPoint {
  lat: number;
  lng: number;
}

export interface DestinationChoice {
  option: string;
  stationId?: string;
  point?: DestinationPoint;
  /** As it was read: the server refuses another price than the customer saw. */
  expectedDifference: string;
}

export function differenceText(difference: string): string {
  const amount = Number(difference);
  if (amount === 0) return 'no change in price';
  return amount > 0 ? `${formatUgx(difference)} more` : `${formatUgx(Math.abs(amount))} back`;
}
