import { marketOptions } from '../../api/calls/businessMarket';
import { useBusinessQuery } from '../page/useBusinessQuery';

/** The marketplaces and towns in which the business may look for things. */
export const useMarketOptions = () => useBusinessQuery({ name: ['market-options'], read: marketOptions });
