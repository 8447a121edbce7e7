import { wholesaleLists } from '../../../api/calls/businessWholesale';
import { useBusinessQuery } from '../../page/useBusinessQuery';

/** The goods that the business keeps in lists. */
export const useWholesaleLists = () => useBusinessQuery({ name: ['wholesale-lists'], read: wholesaleLists });

export type WholesaleListsQuery = ReturnType<typeof useWholesaleLists>;
