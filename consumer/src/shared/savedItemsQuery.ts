import { queryOptions } from '@tanstack/react-query';
import { getSavedItems } from '../api/calls/savedItems';

/** What the customer keeps for later. */
export const savedItemsQuery = queryOptions({ queryKey: ['saved-items'], queryFn: getSavedItems, retry: false });
