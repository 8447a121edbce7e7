/*
 * Builds the query options for categories, goods and suppliers. Each one sends a question, hands
 * the raw answer and the same question to its parser, and lets checked turn a null into an error,
 * so a screen gets either a full page or a failure.
 */
import { queryOptions } from '@tanstack/react-query';
import { getFarmCategories, listFarmGoods, listFarmSuppliers } from '../../api/calls/farmBuying';
import { sessionRevision } from '../../api/clientSession';
import { type CategoryQuestion, parseFarmBuyCategories } from './farmCategoryPage';
import { type OfferQuestion, parseFarmBuyOffers } from './farmOfferPage';
import { parseFarmBuySuppliers, type SupplierQuestion } from './farmSupplierPage';

// Prices and stock change: nothing is kept once it is off the screen.
const FRESH = { retry: false, staleTime: 0, gcTime: 0 };

interface Search {
  search: string;
}

export const farmCategoriesQuery = (asked: CategoryQuestion) =>
  queryOptions({
    ...FRESH,
    queryKey: ['farm-buy', sessionRevision(), 'categories', asked],
    // The question is in the key as well as in the check, so another choice is another query and
    // cannot be given the data of this one. The session revision likewise parts the answers of
    // different revisions.
    queryFn: async () => checked(parseFarmBuyCategories(await getFarmCategories(asked), asked), 'categories'),
  });

export const farmGoodsQuery = (asked: OfferQuestion & Search) =>
  queryOptions({
    ...FRESH,
    queryKey: ['farm-buy', sessionRevision(), 'goods', asked],
    queryFn: async () => checked(parseFarmBuyOffers(await listFarmGoods(asked), asked), 'goods'),
  });

export const farmSuppliersQuery = (asked: SupplierQuestion & Search) =>
  queryOptions({
    ...FRESH,
    queryKey: ['farm-buy', sessionRevision(), 'suppliers', asked],
    queryFn: async () => checked(parseFarmBuySuppliers(await listFarmSuppliers(asked), asked), 'suppliers'),
  });

/** Treats an answer as a failure if it is malformed or belongs to another question. */
function checked<Page>(page: Page | null, what: string): Page {
  // Throwing is what puts the query into its error state; with retry off, that shows after the
  // first attempt.
  if (!page) throw new Error(`Could not check farm ${what}.`);
  return page;
}
