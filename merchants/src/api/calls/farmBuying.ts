import { formQuery } from '@marevo/ui/client';
import type { SearchScope } from '../../records/WholesaleOffer';
import { getLive } from '../call';

/** How many goods or suppliers the server sends at once. */
export const FARM_PAGE = 24;

interface FarmSearch {
  scope: SearchScope;
  offset: number;
  search: string;
  categoryId?: string;
  supplierId?: string;
}

export const farmBuyParams = ({ scope, offset, search, categoryId, supplierId }: FarmSearch) => {
  const values = { presentation: 'FARM', scope, offset, limit: FARM_PAGE, q: search.trim(), categoryId, supplierId };
  return formQuery(values, ['q']);
};

// These answers are unchecked: `farmQueries` refuses what belongs to another buyer, category or page.

export const getFarmCategories = ({ scope, categoryId }: Pick<FarmSearch, 'scope' | 'categoryId'>) =>
  getLive(`/merchants/wholesale/wholesalers/categories${formQuery({ presentation: 'FARM', scope, ref: categoryId })}`);

export const listFarmGoods = (search: FarmSearch) =>
  getLive(`/merchants/wholesale/sectors/offers${farmBuyParams(search)}`);

export const listFarmSuppliers = ({ scope, offset, search }: Omit<FarmSearch, 'categoryId' | 'supplierId'>) =>
  getLive(`/merchants/wholesale/wholesalers${farmBuyParams({ scope, offset, search })}`);
