import { stateOf } from '../server/World';

/** The shop that a business keeps on the marketplace, by business. Most businesses have none, and only buy. */
export const shopOwnersIn = stateOf<Map<string, string>>(() => new Map());
