/*
 * Checks how categories become browse nodes, how a group is split into headed blocks, and how
 * offers choose and order the tiles. Small nodes whose name equals their id keep the expected
 * lists readable.
 */
import { assetNodes } from './assetNodes';
import { type BrowseNode, goodsNodes, leaves, nodeKey } from './browseNode';
import { categorySections } from './categorySections';
import { completeRestaurantCategories, recommendedLeaves } from './recommendedLeaves';

const node = (id: string, ...children: BrowseNode[]): BrowseNode => ({ id, name: id, domain: 'GOODS', children });

/**
 * The name can differ from the id, which lets a test see which of two nodes with the same key was
 * kept.
 */
const meal = (id: string, name = id): BrowseNode => ({ ...node(id), name, domain: 'MEAL' });

it('browses the categories of a catalogue', () => {
  const rice = { id: 'rice', name: 'Rice', children: [], image_category_id: 'grains', category_ids: ['rice'] };
  const [food] = goodsNodes([{ id: 'food', name: 'Food', children: [rice], image_url: '/food.webp' }], 'USED');
  expect(food).toMatchObject({ id: 'food', domain: 'USED', image_url: '/food.webp' });
  // toEqual ignores properties that are undefined, so the missing pictures needn't be listed here.
  // The category_ids of the source must not appear.
  const leaf = { id: 'rice', name: 'Rice', domain: 'USED', imageCategoryId: 'grains', children: [] };
  expect(food?.children).toEqual([leaf]);
});

it('browses vehicles and property by their kinds', () => {
  const names = (vertical: 'MOTORS' | 'PROPERTY') =>
    assetNodes(vertical)
      .flatMap(leaves)
      .map(({ name }) => name);
  // The counts are fixed on purpose: adding or removing a kind in the motor or property groups
  // means changing them here.
  expect(names('MOTORS')).toHaveLength(11);
  expect(names('MOTORS')).toEqual(expect.arrayContaining(['SUV / 4x4', 'Tricycle', 'Heavy equipment']));
  expect(names('PROPERTY')).toHaveLength(11);
  expect(names('PROPERTY')).toContain('Residential plot');
});

it.each([
  ['a leaf', node('A'), ['-: A']],
  [
    'branches between leaves',
    node('G', node('A'), node('B'), node('C', node('C1', node('C11')), node('C2')), node('D')),
    ['-: A B', 'C: C11 C2', '-: D'],
  ],
  ['a branch without a name', node('G', { ...node('C', node('C1')), name: '' }, node('D')), [': C1 D']],
])('puts the tiles of a group under headings: %s', (_, group, sections) => {
  // A dash marks a section without a title. An empty name prints nothing before the colon, since
  // ?? replaces only null and undefined; such a section still takes in the next leaf, as in ": C1
  // D".
  const shown = categorySections(group).map(
    ({ title, nodes }) => `${title ?? '-'}: ${nodes.map(({ id }) => id).join(' ')}`,
  );
  expect(shown).toEqual(sections);
});

it('recommends up to twelve categories, each once, in the order of the offers', () => {
  const many = Array.from({ length: 30 }, (_, place) => `c${place}`);
  // This node is an asset under a goods group, which shows that the key uses the leaf's own
  // domain.
  const house: BrowseNode = { ...node('HOUSE'), domain: 'ASSET' };
  const groups = [node('G', ...many.map((id) => node(id))), node('H', house)];
  const goods = (categoryId: string) => ({ kind: 'GOODS' as const, categoryId });
  const found = (...items: Parameters<typeof recommendedLeaves>[1]) => recommendedLeaves(groups, items).map(nodeKey);
  expect(found(...many.map(goods))).toEqual(many.slice(0, 12).map((id) => `GOODS:${id}`));
  const used = { kind: 'USED' as const, categoryId: 'c1' };
  const asset = { kind: 'ASSET' as const, categoryId: 'c1', assetKind: 'HOUSE' };
  // Only two of the six offers count: the used c1 has no USED leaf, G is a branch, the second c2
  // is a repeat and the last has no category. The asset is found by its kind HOUSE, not by its
  // category c1.
  expect(found(goods('c2'), used, goods('G'), asset, goods('c2'), { kind: 'GOODS' })).toEqual([
    'GOODS:c2',
    'ASSET:HOUSE',
  ]);
});

it('puts recommended food first and leaves none out', () => {
  // Both pizzas share a key, so the later one wins but takes the place of the first. Recommended
  // nodes only set the order: "Pork today" gives way to the known pork, and the unknown sushi is
  // dropped.
  const all = [meal('pizza', 'Pizza (old)'), meal('chips'), meal('pork'), meal('pizza')];
  const shown = completeRestaurantCategories(all, [meal('pork', 'Pork today'), meal('sushi')]);
  expect(shown).toEqual([meal('pork'), meal('pizza'), meal('chips')]);
});
