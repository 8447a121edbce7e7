/*
 * Checks how a page is cut out of a held tree, and which categories get a page of their own. Both
 * tests share one small tree.
 */
import type { CatalogueNode } from '../../records/CatalogueTree';
import { cachedCategoryPage, shopChildDestination } from './categoryPage';

const node = (id: string, ...children: CatalogueNode[]): CatalogueNode => ({ id, name: id, children });

const phones = node('phones', node('smartphones', node('android')));
/**
 * `android` stands here a second time, one level higher. The search goes depth first, so the one
 * below `phones` is found.
 */
const roots = [phones, node('food', node('android', node('never')))];

it('cuts a page out of a tree', () => {
  expect(cachedCategoryPage(roots, 'android')).toEqual({
    node: node('android'),
    breadcrumb: [node('phones'), node('smartphones')],
  });
  expect(cachedCategoryPage(roots, 'phones')).toEqual({ node: phones, breadcrumb: [] });
  expect(cachedCategoryPage(roots, 'cars')).toBeUndefined();
  expect(cachedCategoryPage(undefined, 'phones')).toBeUndefined();
});

it('opens a page for a category of the first two levels that has others below it', () => {
  expect(shopChildDestination({ ...phones, level: 2 })).toBe('Category');
  expect(shopChildDestination({ ...phones, level: 3 })).toBe('Listings');
  // Without a level the answer is Listings, even with children.
  expect(shopChildDestination(phones)).toBe('Listings');
  expect(shopChildDestination({ ...node('android'), level: 2 })).toBe('Listings');
});
