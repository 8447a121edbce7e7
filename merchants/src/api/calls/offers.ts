import type { CatalogueNode } from '@marevo/ui/catalogue';
import { formQuery, path } from '@marevo/ui/client';
import type {
  SearchScope,
  WholesaleCategoryLevel,
  WholesaleOfferPage,
  WholesaleOfferReview,
} from '../../records/WholesaleOffer';
import { get, getLive } from '../call';

const PAGE = 30;

/** All categories of the wholesale channel. */
export const getWholesaleTree = () => get<{ categories: CatalogueNode[] }>('/catalogue/tree?channel=B2B');

interface LevelSearch {
  scope: SearchScope;
  /** Medicines and health products have a tree of their own. */
  presentation?: 'HEALTH';
  /** The category whose children are asked for; absent at the top. */
  ref?: string;
}

export const getCategoryLevel = ({ scope, presentation, ref }: LevelSearch) =>
  getLive<WholesaleCategoryLevel>(
    `/merchants/wholesale/wholesalers/categories${formQuery({ scope, presentation, ref })}`,
  );

export interface OfferFilters {
  tradeUnit?: string;
  maxMoq?: string;
  maxPrice?: string;
}

interface OfferSearch extends OfferFilters {
  presentation?: 'HEALTH';
  categoryId?: string;
  q: string;
  sort: 'newest' | 'price_asc' | 'price_desc' | 'name';
  scope: SearchScope;
  offset: number;
}

export const listSectorOffers = (search: OfferSearch) => {
  const { presentation, categoryId, q, tradeUnit, maxMoq, maxPrice, sort, scope, offset } = search;
  const values = { presentation, categoryId, q, tradeUnit, maxMoq, maxPrice, sort, scope, limit: PAGE, offset };
  return getLive<WholesaleOfferPage>(`/merchants/wholesale/sectors/offers${formQuery(values, ['q'])}`);
};

interface ProductOfferSearch {
  productId: string;
  categoryId?: string;
  scope: SearchScope;
  offset: number;
}

/** What all shops offer of one catalogue product, cheapest first. */
export const listProductOffers = ({ productId, categoryId, scope, offset }: ProductOfferSearch) => {
  const values = { productId, categoryId, scope, sort: 'price_asc', limit: PAGE, offset };
  return getLive<WholesaleOfferPage>(`/merchants/wholesale/sectors/offers${formQuery(values)}`);
};

/** The offer priced for a quantity, or for its smallest order. */
export const getOfferReview = async (offerId: string, quantity?: number) =>
  getLive<WholesaleOfferReview>(path`/merchants/wholesale/wholesalers/offers/${offerId}` + formQuery({ quantity }));
