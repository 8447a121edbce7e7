/*
 * Checks the preview catalogue from its flat rows up to the trees and lookups built on them. The
 * rows are tested first, because wholeTree can only attach a category whose parent is present. A
 * small made-up hierarchy then exercises the walk to the top, and the remaining tests use the real
 * rows for both channels and for the motors view. previewTree keeps each tree it has made, so
 * tests that ask for the same channel and presentation share one.
 */
import type { CatalogueNode } from '../../records/CatalogueTree';
import { CATALOGUE_PREVIEW_ROWS } from './cataloguePreviewRows';
import { categoryWordingAncestry, isMotorPartsCategoryId } from './categoryAncestry';
import { EVERYDAY_IDS, findNodes, previewPath } from './findNodes';
import { previewTree, visibleCategoryIds } from './previewTree';

/**
 * Flattens depth first, each parent before its children, so a check on the list covers all levels
 * at once.
 */
const idsOf = (nodes: readonly CatalogueNode[]): string[] =>
  nodes.flatMap(({ id, children }) => [id, ...idsOf(children)]);

it('names each category once, below one that is there', () => {
  const ids = CATALOGUE_PREVIEW_ROWS.map(({ id }) => id);
  // An empty list would pass both checks below, so the size is tested first.
  expect(ids.length).toBeGreaterThan(1000);
  // indexOf finds the first place of an id, so only second and later copies are left, and a
  // failure names them.
  expect(ids.filter((id, place) => ids.indexOf(id) !== place)).toEqual([]);
  expect(CATALOGUE_PREVIEW_ROWS.filter(({ parent }) => parent !== null && !ids.includes(parent))).toEqual([]);
});

it('shows a wanted category with all above it, three levels deep', () => {
  // 'b<a' means b lies below a, and a plain 'a' has no parent. The last three rows are broken on
  // purpose: one has a parent that is not there, and two point at each other.
  const rows = ['a', 'b<a', 'c<b', 'd<c', 'e<a', 'lost<nowhere', 'x<y', 'y<x'].map((row) => row.split('<'));
  const visible = (...wanted: string[]) => [
    ...visibleCategoryIds(rows, {
      id: ([id = '']) => id,
      parent: ([, parent]) => parent ?? null,
      include: ([id = '']) => wanted.includes(id),
    }),
  ];
  // The way runs from the item upwards: c, b, a, and then a null parent, so all three are kept.
  expect(visible('c')).toEqual(['c', 'b', 'a']);
  // Only e survives. The way from d stops at d, c, b with a still above it, lost ends at an
  // undefined parent, and x stops after x, y, x because of the level limit.
  expect(visible('e', 'd', 'lost', 'x')).toEqual(['e', 'a']);
});

it('leaves out what has a marketplace of its own, and what people do not sell', () => {
  // makeTree applies cutCategoryIds only when buildNavigationEnabled() is true, so what is missing
  // here depends on that switch too.
  const shop = idsOf(previewTree('B2C'));
  const people = idsOf(previewTree('C2C'));
  expect(shop).toEqual(expect.arrayContaining(['software--office-software', 'garden-and-outdoor', ...EVERYDAY_IDS]));
  for (const id of [
    'automotive-motorcycle',
    'cement-sand--cement',
    'oral-care--toothpaste',
    'animal-feeds--pig-feeds',
  ]) {
    expect(shop).not.toContain(id);
    expect(previewPath('B2C', id)).toEqual([]);
  }
  expect(people).toContain('smartphones--iphones');
  // A single software category open to C2C would bring this parent back, since visibleCategoryIds
  // adds all that lies above a wanted item.
  expect(people).not.toContain('computers-office-equipment--software');
  // The motors tree starts with the children of the parts root, not with the root itself.
  expect(previewTree('C2C', 'MOTORS')[0]).toMatchObject({ id: 'automotive-motorcycle--car-parts', name: 'Car Parts' });
});

it('finds categories in the order asked for, and the way to one', () => {
  const tree = previewTree('B2C');
  // Copied first, because reverse works in place and would reorder the shared EVERYDAY_IDS.
  const wanted = [...EVERYDAY_IDS].reverse();
  // The result follows the request, not the tree, and an unknown id is passed over without leaving
  // a gap.
  expect(findNodes(tree, ['gone', ...wanted]).map(({ id }) => id)).toEqual(wanted);
  const way = ['mobile-phones-accessories', 'mobile-phones-accessories--smartphones', 'smartphones--iphones'];
  expect(previewPath('C2C', 'smartphones--iphones').map(({ id }) => id)).toEqual(way);
  expect(previewPath('C2C', '')).toEqual([]);
  // The same way as previewPath gives, but with the category first and the topmost last.
  expect(categoryWordingAncestry('smartphones--iphones')).toEqual([...way].reverse());
  expect(categoryWordingAncestry('gone')).toEqual(['gone']);
});

it('knows the parts of vehicles', () => {
  const parts = ['automotive-motorcycle', 'car-parts--filters'];
  // 'car-parts--filters' does not mention 'automotive-motorcycle', so its own text is not enough
  // to tell that it belongs there.
  expect(['', undefined, 'gone', 'vehicles--cars', ...parts].filter(isMotorPartsCategoryId)).toEqual(parts);
});
