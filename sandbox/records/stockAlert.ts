import { stateOf } from '../server/World';

/** The customers who want to be told when an offer is back in stock, each with the offer. */
export const stockAlertsIn = stateOf(() => new Set<string>());

export const stockAlert = (customerId: string, offerId: string): string => `${customerId} ${offerId}`;
