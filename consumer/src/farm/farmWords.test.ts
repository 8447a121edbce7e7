/*
 * Tests the words and parameters of the farm screens: the catalogue's groups and photos, the
 * clean-up of a typed search, the limits on what the assistant may propose, and the checks on
 * route parameters. The tests call the functions directly, without rendering a screen, and share
 * no state.
 */
import { FARM_CATALOGUE_PREVIEW, farmHomeVisual } from '../catalogue/farm/farmCataloguePreview';
import { farmHomeGroups } from '../catalogue/farm/farmGroups';
import { validFarmDetailParams, validFarmHomeParams } from './farmParams';
import { farmSearchQuery } from './farmSearchQuery';
import { farmAssistantRequest, farmSuggestedQuery } from './farmSuggestedQuery';

it('has six groups of food and ten of supplies, eleven of them with categories', () => {
  expect([farmHomeGroups('FOOD_ANIMALS').length, farmHomeGroups('SUPPLIES').length]).toEqual([6, 10]);
  const { groups, merchantCategories } = FARM_CATALOGUE_PREVIEW;
  const leaves = merchantCategories.flatMap(({ children }) => children);
  // Comparing the size of the set with the list's length shows that no id occurs twice among the
  // 35 categories.
  expect([merchantCategories.length, leaves.length, new Set(leaves.map(({ id }) => id)).size]).toEqual([11, 35, 35]);
  const photos = Object.fromEntries(groups.map((group) => [group.id, farmHomeVisual(group).photoId]));
  // Only these three groups are compared; the other photos may change without failing the test.
  expect(photos).toMatchObject({
    'farm-fish': undefined,
    'farm-meat': 'meat-poultry-fish--beef-and-goat',
    'farm-storage': 'harvest-and-storage--tarpaulins',
  });
});

// Length is measured before trimming: "hoe" with 98 spaces is 101 characters and is refused. A
// no-break space at the start is trimmed away, but one between words stays and fails the pattern.
// "100" fails because a search needs at least one letter.
it.each([
  ['  maize   flour  ', 'maize flour'],
  ['NPK 17-17-17', 'NPK 17-17-17'],
  ['\u00a0hoes', 'hoes'],
  ['one two three four five six', 'one two three four five six'],
  ['one two three four five six seven', undefined],
  ['maize\u00a0flour', undefined],
  ['100', undefined],
  ['-hoe', undefined],
  ['hoe!', undefined],
  ['hoe\tpanga', undefined],
  [`hoe${' '.repeat(98)}`, undefined],
])('searches %j as %j', (text, query) => expect(farmSearchQuery(text)).toBe(query));

it('takes from the assistant only whole words that the customer wrote', () => {
  const suggested = (request: string, query: unknown) => farmSuggestedQuery(request, JSON.stringify({ query }));
  expect(suggested('I need  Maize  seed', 'maize seed')).toBe('maize seed');
  // The first place where the text occurs decides: at 0 it is followed by "s", so it isn't a whole
  // word, and the later "maize" isn't looked at.
  expect(suggested('maizes, then maize', 'maize')).toBeUndefined();
  expect(suggested('I need maize', 'beans')).toBeUndefined();
  expect(farmSuggestedQuery('maize', '{"query":"maize","more":1}')).toBeUndefined();
  expect(farmSuggestedQuery('maize', 'maize')).toBeUndefined();
  expect([' seeds? ', 'a'.repeat(201), ' '].map(farmAssistantRequest)).toEqual(['seeds?', undefined, undefined]);
});

it('opens the Farm home and its products only with parameters that it understands', () => {
  const home = [undefined, {}, { groupId: 'farm-fish', q: 'fresh tilapia', cityId: 'kampala ' }];
  const notHome = [{ groupId: 'fish' }, { q: 'fresh  tilapia' }, { cityId: 'x'.repeat(101) }, { other: 1 }, null, []];
  expect([...home, ...notHome].map(validFarmHomeParams)).toEqual([
    ...home.map(() => true),
    ...notHome.map(() => false),
  ]);
  // 128 characters is the longest id that passes; the one with another "a" below has 129.
  const listingId = 'a'.repeat(128);
  const product = [{ listingId }, { listingId, groupId: 'farm-tools', cityId: 'kla 01' }];
  const notProduct = [
    undefined,
    {},
    { listingId: `${listingId}a` },
    { listingId: 'a.b' },
    { listingId, cityId: 'kla ' },
  ];
  expect([...product, ...notProduct].map(validFarmDetailParams)).toEqual([
    ...product.map(() => true),
    ...notProduct.map(() => false),
  ]);
});
