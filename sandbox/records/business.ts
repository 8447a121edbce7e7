import { stateOf } from '../server/World';
import { newId } from './newId';

/** A business that looks after the agents of its wards, through its master agents. */
export interface Business {
  id: string;
  legalName: string;
  wards: { wardId: string; collectionPoints: number }[];
  /** How far its rewards have been worked out, as its money screen shows it. */
  earnings: Record<string, unknown>;
}

export const businessesIn = stateOf<Business[]>(() => []);

export function business(fields: Partial<Business> = {}): Business {
  return {
    id: newId('business'),
    legalName: 'Nakasero Fresh Foods Ltd',
    wards: [],
    earnings: { policyStatus: 'NOT_CONFIGURED', observedOrders: 0 },
    ...fields,
  };
}

/** The right of an account to act for a business. */
export interface MasterAgent {
  id: string;
  accountId: string;
  businessId: string;
}

export const masterAgentsIn = stateOf<MasterAgent[]>(() => []);
