import { stateOf } from '../server/World';

/** Who wants to hear when which offer is back. */
export const stockAlertsIn = stateOf(() => new Set<string>());

export const stockAlert = (customerId: string, offerId: string): string => `${customerId} ${offerId}`;
