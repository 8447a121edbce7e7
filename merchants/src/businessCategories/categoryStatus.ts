/*
 * Answers what a category's status means for the member: its label, whether it may be asked for,
 * and whether it can be added. A category without an entry in `selling` counts as "NOT_REQUESTED"
 * and not hidden.
 */
import type { BusinessCategoriesView, BusinessCategory } from '../records/BusinessCategories';

/** How far the right to sell goods of a category is. */
export const STATUS_LABEL: Partial<Record<string, string>> = {
  APPROVED: 'Can sell',
  PENDING_REVIEW: 'Not yet available',
  PENDING: 'Waiting for Marevo',
  NEEDS_REVIEW: 'Marevo is reviewing',
  REJECTED: 'Not approved',
  DENIED: 'Not approved',
  SUSPENDED: 'Suspended',
  REVOKED: 'Restricted by Marevo',
  WITHDRAWN: 'Removed',
  DEACTIVATION_REQUESTED: 'Stop requested',
  NOT_REQUESTED: 'Not requested',
};

/**
 * "PENDING_REVIEW" is listed although a request already exists, so `isAskedFor` must compare with
 * the earlier status to tell whether a new request arrived. An unknown status may not be asked
 * for.
 */
const MAY_BE_ASKED_FOR = ['NOT_REQUESTED', 'REJECTED', 'DENIED', 'WITHDRAWN', 'PENDING_REVIEW'];

export const mayBeAskedFor = (status: string): boolean => MAY_BE_ASKED_FOR.includes(status);

const entryOf = ({ selling }: BusinessCategoriesView, id: string) => selling.find(({ category }) => category.id === id);

export const sellingStatus = (view: BusinessCategoriesView, id: string): string =>
  entryOf(view, id)?.status ?? 'NOT_REQUESTED';

export const isHidden = (view: BusinessCategoriesView, id: string): boolean => entryOf(view, id)?.hidden === true;

/** Vehicles and property are no categories to add: a business sells them in the roles it chooses. */
export const isForGoods = ({ vertical }: BusinessCategory): boolean => vertical !== 'MOTORS' && vertical !== 'PROPERTY';

/**
 * With "food" approved, "toys" without an entry and "cars" in "MOTORS", just "toys" is left.
 */
export const categoriesToAdd = (view: BusinessCategoriesView): BusinessCategory[] =>
  view.categories.filter((category) => isForGoods(category) && mayBeAskedFor(sellingStatus(view, category.id)));
