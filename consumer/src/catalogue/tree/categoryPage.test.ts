import type { CatalogueNode } from '../../records/CatalogueTree';
import { cachedCategoryPage, shopChildDestination } from './categoryPage';

const node = (id: string, ...children: CatalogueNode[]): CatalogueNode => ({ id, name: id, children });

const phones = node('phones', node('smartphones', node('android')));
const roots = [phones, node('food', node('android', node('never')))];

it('cuts a page out of a tree that is still fresh, or of any age while offline', () => {
  const page = (id: string, age: number, offline?: boolean) =>
    cachedCategoryPage(roots, id, { storedAt: 100_000, now: 100_000 + age, offline });
  expect(page('android', 59_999)).toEqual({
    node: node('android'),
    breadcrumb: [node('phones'), node('smartphones')],
  });
  expect(page('phones', 0)).toEqual({ node: phones, breadcrumb: [] });
  expect(page('phones', 60_000)).toBeUndefined();
  expect(page('phones', 60_000, true)?.node).toBe(phones);
  expect(page('phones', -1, true)).toBeUndefined();
  expect(page('cars', 0)).toBeUndefined();
  expect(cachedCategoryPage(roots, 'phones', { storedAt: 0, now: 0, offline: true })).toBeUndefined();
});

it('opens a page for a category of the first two levels that has others below it', () => {
  expect(shopChildDestination({ ...phones, level: 2 })).toBe('Category');
  expect(shopChildDestination({ ...phones, level: 3 })).toBe('Listings');
  expect(shopChildDestination(phones)).toBe('Listings');
  expect(shopChildDestination({ ...node('android'), level: 2 })).toBe('Listings');
});
