import { businessRelationships } from '../../../api/calls/businessWholesale';
import { useBusinessQuery } from '../../page/useBusinessQuery';

/** The wholesalers from whom the business buys regularly. */
export const useRelationships = (isWanted = true) =>
  useBusinessQuery({ name: ['wholesale-relationships'], read: businessRelationships, isWanted });
