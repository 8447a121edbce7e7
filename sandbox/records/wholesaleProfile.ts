import { stateOf } from '../server/World';

/** How a shop sells wholesale, as its members read it. */
export interface WholesaleProfile {
  status: string;
  /** Grows with every change. */
  version: number;
  business_description: string | null;
  selling_terms: string | null;
  min_order_value: string | null;
  free_delivery: {
    offered: boolean;
    min_order_value: string | null;
    city_ids: string[];
    pudo_station_ids: string[];
    relationship_only: boolean;
    terms: string | null;
  };
  pays_marevo_delivery: boolean;
  decision_reason: string | null;
}

/** By shop. A shop that never asked to sell wholesale has none. */
export const wholesaleProfilesIn = stateOf<Map<string, WholesaleProfile>>(() => new Map());

export function wholesaleProfile(fields: Partial<WholesaleProfile> = {}): WholesaleProfile {
  return {
    status: 'ACTIVE',
    version: 1,
    business_description: 'Phones, chargers and radios for shops in all of Kampala.',
    selling_terms: null,
    min_order_value: '50000.00',
    free_delivery: {
      offered: false,
      min_order_value: null,
      city_ids: [],
      pudo_station_ids: [],
      relationship_only: false,
      terms: null,
    },
    pays_marevo_delivery: false,
    decision_reason: null,
    ...fields,
  };
}
