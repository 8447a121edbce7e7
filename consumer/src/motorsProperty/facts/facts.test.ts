/*
 * Checks how facts, prices, places and offers of listings are read from loosely typed seller
 * input, and how listings enter and leave a comparison. Much of it concerns blank, missing or
 * malformed values, which must end in a plain text or a refusal and not in a misleading number.
 */
import type { AssetListingSummary } from '../../records/assets/AssetListing';
import { toggleMotorSelection } from './compareChoices';
import { motorFact } from './motorFact';
import { motorPrice } from './motorPrice';
import {
  propertyCheckStatus,
  propertyFacts,
  propertyLocation,
  propertyMapPoint,
  validPropertyOffer,
} from './propertyFacts';

// Numbers are rounded to three decimals. The array is refused by its type, although turning it
// into a string would give "CAR".
it.each([
  [0, '0'],
  [1234.5678, '1,234.568'],
  [Number.POSITIVE_INFINITY, 'Not provided'],
  [true, 'Yes'],
  [false, 'No'],
  ['OTHER_VEHICLE', 'OTHER VEHICLE'],
  ['  ', 'Not provided'],
  [['CAR'], 'Not provided'],
  [undefined, 'Not provided'],
])('a seller who gave %p is read as "%s"', (given, text) => expect(motorFact(given)).toBe(text));

// `Number(' ')` is 0, so a blank amount has to be caught before conversion, or it would read as a
// price of 0. A real 0 stays a price.
it.each([
  [25_000_000, 'UGX', 'UGX 25,000,000'],
  ['1500000.5', 'UGX', 'UGX 1,500,000.5'],
  [0, 'UGX', 'UGX 0'],
  [5, ' ', 'Currency not provided 5'],
  [' ', 'UGX', 'Price on request'],
  ['soon', 'UGX', 'Price on request'],
  [null, 'UGX', 'Price on request'],
])('the price %p in %p reads "%s"', (amount, currency, text) => expect(motorPrice(amount, currency)).toBe(text));

it('compares at most four listings', () => {
  const choice = (listingId: string) => ({ listingId, title: listingId });
  const four = ['a', 'b', 'c', 'd'].map(choice);
  // `toBe` asks for the very same array: a full comparison is handed back untouched, not copied.
  expect(toggleMotorSelection(four, choice('e'))).toBe(four);
  expect(toggleMotorSelection(four, choice('b'))).toEqual(['a', 'c', 'd'].map(choice));
  expect(toggleMotorSelection([], choice('a'))).toEqual([choice('a')]);
});

const land = (changes: Partial<AssetListingSummary>) => ({ kind: 'LAND', ...changes }) as AssetListingSummary;

it('names the place of a property from the smallest part on', () => {
  const property = { village_locality: 'Kyebando', parish_ward: ' ', town: 'Nansana', district: 'Wakiso' };
  expect(propertyLocation(land({ property }))).toBe('Kyebando, Nansana, Wakiso');
  // The empty town of the listing still overrides Nansana from `property`, because `??` steps in
  // only for null and undefined. The empty name is then left out.
  expect(propertyLocation(land({ property, town: '', district: 'Kampala' }))).toBe('Kyebando, Kampala');
  expect(propertyLocation(land({ town: 'Lira', district: 'Lira' }))).toBe('Lira');
  expect(propertyLocation(land({}))).toBe('Location not provided');
});

it('finds only places on earth', () => {
  expect(propertyMapPoint({ latitude: '0.35', longitude: 32.6 })).toEqual({ latitude: 0.35, longitude: 32.6 });
  // A blank latitude must not turn into 0, which would be a point on the equator.
  for (const latitude of [' ', 91, 'north', null]) expect(propertyMapPoint({ latitude, longitude: 32 })).toBeNull();
});

it('asks land for no rooms', () => {
  expect(propertyFacts({}, 'LAND')).toHaveLength(5);
  // 0 bedrooms is an answer, so it brings back both room rows, even for land and with the
  // bathrooms unknown.
  expect(propertyFacts({ bedrooms: 0 }, 'LAND').slice(5)).toEqual([
    ['Bedrooms', '0'],
    ['Bathrooms', 'Not provided'],
  ]);
  expect(propertyFacts({}, 'HOUSE')).toHaveLength(7);
});

it('knows what can be offered for a property, and how far a check is', () => {
  // Leading zeros are allowed and 15 digits are the longest amount here that passes; 16 are
  // refused.
  const amounts = ['', '0', '1,000', '0050', '9'.repeat(15), '9'.repeat(16)];
  expect(amounts.filter(validPropertyOffer)).toEqual(['0050', '9'.repeat(15)]);
  expect([null, 'PENDING', 'ON_HOLD'].map(propertyCheckStatus)).toEqual(['Not checked', 'Under review', 'ON HOLD']);
});
