/*
 * Lets a buyer search for wholesalers, page through the catalogue of one, compare suppliers for a
 * quantity and ask to become a regular buyer. The searches fill in defaults, build their query
 * with `formQuery` and read through `getLive`.
 */
import { formQuery, path } from '@marevo/ui/client';
import type { ShopPriceComparison } from '../../records/WholesaleOffer';
import type { BuyerRelationship, WholesalerCataloguePage, WholesalerSearchPage } from '../../records/WholesaleShop';
import { getLive, post } from '../call';

const PAGE = 30;

interface ShopSearch {
  q?: string;
  scope?: 'local' | 'all';
  /** Left out for the server's own first page. */
  offset?: number;
}

export const listWholesalers = ({ q = '', scope = 'all', offset }: ShopSearch = {}) => {
  // Zero is not the same as left out: offset 0 passes on `{ offset: 0, limit: 30 }`, while
  // undefined passes on neither.
  const page = offset === undefined ? {} : { offset, limit: PAGE };
  return getLive<WholesalerSearchPage>(`/merchants/wholesale/wholesalers${formQuery({ q, scope, ...page }, ['q'])}`);
};

interface CatalogueSearch {
  merchantId: string;
  q?: string;
  offset?: number;
  categoryId?: string;
}

/**
 * No limit is passed here, so `PAGE` says nothing about the size of a catalogue page.
 */
export const getCatalogue = async ({ merchantId, q = '', offset = 0, categoryId = '' }: CatalogueSearch) => {
  const search = formQuery({ q, offset, categoryId }, ['q', 'categoryId']);
  // `search` is a finished query, so it is added after the `path` template and not as one of its
  // values.
  return getLive<WholesalerCataloguePage>(path`/merchants/wholesale/wholesalers/${merchantId}/catalogue` + search);
};

interface PriceComparison {
  q: string;
  quantity: number;
  offset?: number;
  product_id?: string;
}

export const compareSuppliers = ({ q, quantity, offset = 0, product_id }: PriceComparison) => {
  const search = formQuery({ q, quantity, offset, limit: PAGE, product_id }, ['q']);
  return getLive<ShopPriceComparison>(`/merchants/wholesale/compare${search}`);
};

export const listMyRelationships = () =>
  getLive<{ relationships: BuyerRelationship[] }>('/merchants/wholesale/relationships/mine');

/** Asks a shop to take the business as a regular buyer. */
export const requestRelationship = async (merchantId: string, note: string) =>
  post(path`/merchants/wholesale/relationships/request/${merchantId}`, { note });
