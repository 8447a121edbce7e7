import { withRecord } from '@marevo/ui/writes';
import type { BusinessCategoriesView } from '../../records/BusinessCategories';
import { get, getLive, post, put } from '../call';

const CATEGORIES = '/merchants/me/business-categories';

export const getBusinessCategories = () => get<BusinessCategoriesView>(CATEGORIES);

/** Always asks the server, to see what has become of a change. */
export const getChangedCategories = () => getLive<BusinessCategoriesView>(CATEGORIES);

/** The new view stands in the answer, or in its `view`. */
type Changed = BusinessCategoriesView | { view: BusinessCategoriesView };

const viewIn = (answer: Changed) => ('view' in answer ? answer.view : answer);

/** Asks for the right to sell goods of a category, or to deal in vehicles or property. */
export const requestCategory = async (
  request: { categoryId: string } | { motorsRoles: string[] } | { propertyRoles: string[] },
) => viewIn(await withRecord(post<Changed>(`${CATEGORIES}/requests`, request)));

/** Takes back a request that waits. */
export const withdrawCategory = async (categoryId: string) =>
  viewIn(await withRecord(post<Changed>(`${CATEGORIES}/withdraw`, { categoryId })));

/** Gives up the right to sell goods of a category. */
export const deactivateCategory = async (categoryId: string) =>
  viewIn(await withRecord(post<Changed>(`${CATEGORIES}/deactivation`, { categoryId })));

interface CategoryPreference {
  categoryId: string;
  purpose: 'HIDDEN' | 'BUYING';
  on: boolean;
}

export const preferCategory = async (preference: CategoryPreference) =>
  viewIn(await withRecord(put<Changed>(`${CATEGORIES}/preferences`, preference)));
