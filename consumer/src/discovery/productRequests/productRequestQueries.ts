/*
 * Gives the customer's requests and the top categories one cache key each, so that whoever uses
 * these options shares the fetched data.
 */
import { queryOptions } from '@tanstack/react-query';
import { listProductRequests } from '../../api/calls/productRequests';
import { browseCategories } from '../../api/calls/search';

export const productRequestsQuery = queryOptions({ queryKey: ['product-requests'], queryFn: listProductRequests });

/**
 * The arrow keeps React Query's context object from reaching browseCategories as an argument.
 */
export const topCategoriesQuery = queryOptions({ queryKey: ['categories', null], queryFn: () => browseCategories() });
