/*
 * Tests how a farm product is asked for and how the answer is checked. One good scope and one good
 * reply serve as the base, and each refusal spoils a single field, so that a failure points at one
 * rule. Photo addresses and pack labels have tables of their own.
 */
import { farmPackLabel, validFarmPack } from '../../catalogue/farm/farmPack';
import { farmDetailPath, parseFarmDetail, validFarmPhoto } from './farmListing';

const scope = { listingId: 'abc_1', groupId: 'farm-tools', cityId: 'kla 01' };

/**
 * Its group and town repeat those of the scope, since the parser compares them. A price of 0 and
 * null for the town's name, brand and condition are all valid.
 */
const reply = {
  vertical: 'FARM',
  status: 'STAGED',
  merchant_product_id: 'abc_1',
  group_id: 'farm-tools',
  city_id: 'kla 01',
  name: 'Hand hoe',
  merchant_name: 'Jinja Farm Supplies',
  merchant_city: null,
  price: 0,
  availability: 'LOW_STOCK',
  photos: ['/a.webp', 'https://cdn.test/a.webp'],
  pack: { quantity: 1, unit: 'UNIT' },
  brand: null,
  condition: null,
};

it('asks for a product with its group and town', () => {
  expect(farmDetailPath(scope)).toBe('/consumer/farm/preview/listings/abc_1?group=farm-tools&city_id=kla%2001');
  // The dots and the slash break the pattern for ids, so the function throws before it builds any
  // address.
  expect(() => farmDetailPath({ listingId: '../cart' })).toThrow('Choose a farm product.');
});

it('takes the product that was asked for', () => {
  // The unknown field "more" is left out of the result, because the parser builds a new object
  // from the fields it knows.
  expect(parseFarmDetail({ ...reply, more: 1 }, scope)).toEqual(reply);
  // An empty list, as some servers write it.
  expect(parseFarmDetail({ ...reply, photos: null }, scope).photos).toEqual([]);
});

it.each([
  { status: 'ACTIVE' },
  { merchant_product_id: 'other' },
  { group_id: null },
  { city_id: undefined },
  { name: ' ' },
  { merchant_name: 'a\nb' },
  { price: '13500' },
  { price: -1 },
  { availability: 'OUT_OF_STOCK' },
  { photos: ['/a.webp', '/a.webp'] },
  { photos: Array.from({ length: 13 }, (_, index) => `/${index}.webp`) },
  { pack: undefined },
  { brand: '' },
])('refuses an answer with %j', (part) => {
  // The spread puts the bad part over the good reply. With { city_id: undefined } the key is there
  // but no longer equals "kla 01".
  expect(() => parseFarmDetail({ ...reply, ...part }, scope)).toThrow('Could not load this farm product.');
});

it('takes photos from the platform API and over https', () => {
  const good = ['/a.webp', 'HTTPS://cdn.test', 'https://cdn.test/a b.webp'];
  // A second slash at the start would name another host, so it doesn't count as a path. A space is
  // refused in a path, though it may follow the host in a web address.
  const bad = ['http://cdn.test/a', '//cdn.test/a', '/a b.webp', '/a\\b', 'https:///a', 'a.webp', null];
  expect([...good, ...bad].filter(validFarmPhoto)).toEqual(good);
});

it.each([
  [{ quantity: 1, unit: 'UNIT' }, '1 item'],
  [{ quantity: 2, unit: 'UNIT' }, '2 items'],
  [{ quantity: 1, unit: 'L' }, '1 litre'],
  [{ quantity: 0.5, unit: 'L' }, '0.5 litres'],
  [{ quantity: 1, unit: 'KG' }, '1 kg'],
  [{ quantity: 9_999_999.999, unit: 'ML' }, '9999999.999 ml'],
  [{ quantity: 10_000_000, unit: 'ML' }, undefined],
  [{ quantity: 0, unit: 'KG' }, undefined],
  [{ quantity: '1', unit: 'KG' }, undefined],
  [{ quantity: 1, unit: 'kg' }, undefined],
])('reads the pack %j as %j', (pack, label) => {
  expect(validFarmPack(pack) ? farmPackLabel(pack) : undefined).toBe(label);
});
