import type { BuyingOverview, BuyingRequest } from '../../../records/business/buying';

/** A request as it stands now. */
export const requestIn = ({ requests }: BuyingOverview, requestId: string): BuyingRequest | undefined =>
  requests.find(({ id }) => id === requestId);
