import { formatUgx } from '@marevo/ui';

export const DESTINATION_OPTION_LABELS = {
  COLLECT_AT_PUDO: 'Collect at this PUDO',
  OTHER_PUDO: 'Collect at another PUDO',
  DOOR: 'Deliver to my door',
};

export interface DestinationOption {
  option: string;
  available: boolean;
  /** How much more it costs than the current option, as decimal text. If negative, the customer gets money back. */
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
  /** The difference that the customer saw. The server refuses if it has changed since. */
  expectedDifference: string;
}

export function differenceText(difference: string): string {
  const amount = Number(difference);
  if (amount === 0) return 'no change in price';
  return amount > 0 ? `${formatUgx(difference)} more` : `${formatUgx(Math.abs(amount))} back`;
}
