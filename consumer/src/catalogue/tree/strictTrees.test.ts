/*
 * Tests the strict reading of Build and Health trees, and what their tiles do with the result:
 * order, destination and label. `group` and `reply` make sound data, and the refusal tables spoil
 * it in one place per row. The built-in previews go through the same parsers as a server's answer,
 * so they are held to the same rules.
 */
import { BUILD_CATALOGUE_PREVIEW } from '../build/buildGroups';
import { buildDestination, buildLabel } from '../build/buildTiles';
import { parseBuildTree } from '../build/parseBuildTree';
import { HEALTH_CATALOGUE_PREVIEW, orderHealthGroups } from '../health/healthGroups';
import { healthDestination, healthLabel } from '../health/healthTiles';
import { parseHealthTree } from '../health/parseHealthTree';
import { leafNode } from './listedCategory';
import type { StrictNode } from './strictTree';

/**
 * Without leaves the group covers itself, like a single category. An id that starts with `build-`
 * gets a null commercial id, since building groups aren't sold themselves; other groups carry
 * their own id there.
 */
const group = (id: string, ...leaves: string[]): StrictNode => ({
  ...leafNode(id),
  commercial_category_id: id.startsWith('build-') ? null : id,
  image_category_id: leaves[0] ?? id,
  category_ids: leaves.length > 0 ? leaves : [id],
  children: leaves.map(leafNode),
});

/**
 * `others` is spread last, so it can override the channel or the status.
 */
const reply = (vertical: string, categories: unknown, others: object = {}) => ({
  channel: 'B2C',
  vertical,
  partition_status: 'ACTIVE',
  categories,
  ...others,
});

const roofing = group('build-roofing', 'a', 'b');
const medicines = group('medicines', 'a', 'b');
/**
 * `unsaid` lacks the commercial id altogether. That must be refused although null is accepted, so
 * the parser has to tell undefined from null.
 */
const { commercial_category_id: _, ...unsaid } = roofing;

it('takes the categories that the app carries, and any that are as sound', () => {
  const build = reply('BUILD', BUILD_CATALOGUE_PREVIEW);
  // `toBe` asks for the same object: the parser checks the answer and hands it back, without a
  // copy.
  expect(parseBuildTree(build)).toBe(build);
  expect(BUILD_CATALOGUE_PREVIEW.flatMap(({ category_ids }) => category_ids)).toHaveLength(96);
  const health = reply('HEALTH', HEALTH_CATALOGUE_PREVIEW, { partition_status: 'STAGED' });
  expect(parseHealthTree(health)).toBe(health);
  // No assertion is needed, as a refusal would throw. A marketplace without groups is accepted.
  parseHealthTree(reply('HEALTH', []));
  // The ids may come in another order than the children, and a null picture address is fine.
  parseHealthTree(reply('HEALTH', [{ ...medicines, category_ids: ['b', 'a'], image_url: null }]));
});

// Each row spoils an otherwise sound reply, so the named defect is the cause of the refusal. In
// the third level, for example, `b` still matches the ids of its group, but covers `c` and so is
// no single category.
it.each([
  ['no answer', undefined],
  ['another channel', reply('BUILD', [roofing], { channel: 'C2C' })],
  ['another marketplace', reply('SHOP', [roofing])],
  ['an unknown state', reply('BUILD', [roofing], { partition_status: 'OFF' })],
  ['no list', reply('BUILD', {})],
  ['a group of another marketplace', reply('BUILD', [{ ...roofing, id: 'roofing' }])],
  ['a group that is sold itself', reply('BUILD', [{ ...roofing, commercial_category_id: 'build-roofing' }])],
  ['a group that does not say whether it is sold', reply('BUILD', [unsaid])],
  ['an empty group', reply('BUILD', [{ ...roofing, children: [], category_ids: [] }])],
  ['a picture of another group', reply('BUILD', [{ ...roofing, image_category_id: 'c' }])],
  ['a category too few', reply('BUILD', [{ ...roofing, category_ids: ['a'] }])],
  ['a category named twice', reply('BUILD', [{ ...roofing, category_ids: ['a', 'a'] }])],
  ['a category in two groups', reply('BUILD', [roofing, group('build-steel', 'b')])],
  ['a group that stands twice', reply('BUILD', [roofing, group('build-roofing', 'c')])],
  ['a third level', reply('BUILD', [{ ...roofing, children: [leafNode('a'), group('b', 'c')] }])],
  ['a blank name', reply('BUILD', [{ ...roofing, name: ' ' }])],
])('refuses building categories with %s', (_, answer) => {
  expect(() => parseBuildTree(answer)).toThrow('Could not load building categories.');
});

// Health groups follow other rules: a group must carry its own commercial id, and one without
// children must cover just itself. Ids must also differ between groups and the categories inside
// them.
it.each([
  ['another marketplace', reply('BUILD', [medicines])],
  ['a group that is not sold', reply('HEALTH', [{ ...medicines, commercial_category_id: null }])],
  ['a category that is not there', reply('HEALTH', [{ ...medicines, category_ids: ['a', 'c'] }])],
  ['a category of its own that is another', reply('HEALTH', [{ ...group('first-aid'), category_ids: ['a'] }])],
  ['a category in two groups', reply('HEALTH', [medicines, group('devices', 'b')])],
  ['a category with the id of a group', reply('HEALTH', [medicines, group('devices', 'medicines')])],
])('refuses health categories with %s', (_, answer) => {
  expect(() => parseHealthTree(answer)).toThrow('Could not load health categories.');
});

it('puts known health groups first, and known categories in them', () => {
  const [medicine, ...others] = HEALTH_CATALOGUE_PREVIEW;
  if (!medicine) throw new Error('No groups');
  // The children belong to the shared preview, so they are copied before `reverse`, which works in
  // place. `others` is already an array of its own.
  const children = [leafNode('new'), ...[...medicine.children].reverse()];
  const shown = orderHealthGroups([group('z'), group('a'), ...others.reverse(), { ...medicine, children }]);
  // Unknown groups follow in the order in which they came, `z` before `a`, and are not sorted.
  expect(shown.map(({ id }) => id)).toEqual([...HEALTH_CATALOGUE_PREVIEW.map(({ id }) => id), 'z', 'a']);
  expect(shown[0]?.children.map(({ id }) => id)).toEqual([...medicine.category_ids, 'new']);
});

it('leads a tile to its group, its goods or nowhere yet', () => {
  const [live, offline] = [{ live: true }, { live: false }];
  const home = { inGroup: false };
  const page = { inGroup: true };
  // The id alone would give "Tiles Roofing" in `leafNode`, so this title shows that our own name
  // for the category is used.
  const roofs = { kind: 'listings', categoryId: 'iron-sheets-roofing--tiles-roofing', title: 'Roofing Tiles' };
  const one = group('build-roofing', roofs.categoryId);
  const toGroup = { kind: 'group', groupId: 'build-roofing' };
  // A group with a single category skips its own page and opens the goods, but only while live.
  expect(buildDestination(one, { ...home, ...live })).toEqual(roofs);
  expect(buildDestination(one, { ...home, ...offline })).toEqual(toGroup);
  expect(buildDestination(roofing, { ...home, ...live })).toEqual(toGroup);
  expect(buildDestination(leafNode(roofs.categoryId), { ...page, ...live })).toEqual(roofs);
  expect(buildDestination(leafNode(roofs.categoryId), { ...page, ...offline })).toEqual({ kind: 'connect' });

  const vitamins = group('pharmacy-health-wellness--vitamins-supplements');
  const listings = { kind: 'listings', categoryId: vitamins.id, title: 'Vitamins & supplements' };
  expect(healthDestination(vitamins, { ...home, ...live })).toEqual(listings);
  expect(healthDestination(vitamins, { ...home, ...offline })).toEqual({ kind: 'connect' });
  // The goods are those of the one category inside, not of `x`. Offline, such a group leads
  // nowhere, whereas a building group still opens its page.
  expect(healthDestination(group('x', vitamins.id), { ...home, ...live })).toEqual(listings);
  expect(healthDestination(group('x', vitamins.id), { ...home, ...offline })).toEqual({ kind: 'connect' });
  expect(healthDestination(medicines, { ...home, ...offline })).toEqual({ kind: 'group', groupId: 'medicines' });
  expect(healthDestination(vitamins, { ...page, ...live })).toEqual(listings);
});

it('calls a category by our own name for it, else by the server’s', () => {
  expect(buildLabel({ id: 'build-roofing', name: 'Roofing Materials' })).toBe('Roofing');
  // Every plain object inherits a `constructor`, so a careless lookup by id would return that
  // instead of the server's name.
  expect(buildLabel({ id: 'constructor', name: 'Builders' })).toBe('Builders');
  expect(healthLabel({ id: 'pharmacy-health-wellness--first-aid', name: 'First Aid' })).toBe('First Aid');
  expect(leafNode('cement-sand--bricks-and-blocks').name).toBe('Bricks & Blocks');
});
