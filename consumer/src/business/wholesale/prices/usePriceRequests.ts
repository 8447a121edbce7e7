import { businessPriceRequests } from '../../../api/calls/businessWholesale';
import { useBusinessQuery } from '../../page/useBusinessQuery';

/** The prices that the business has asked wholesalers for. */
export const usePriceRequests = () =>
  useBusinessQuery({ name: ['wholesale-price-requests'], read: businessPriceRequests });
