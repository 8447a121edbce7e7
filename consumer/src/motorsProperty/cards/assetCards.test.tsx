/*
 * Checks the one sentence that a card gives to screen readers, and its role. The cases start from
 * `car` or `house` and change only the fields they are about, so the parts they leave alone, such
 * as Jinja and the private seller, recur in the expected text.
 */
import { render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import type { AssetListingSummary } from '../../records/assets/AssetListing';
import { AssetListingTile } from './AssetListingTile';
import { PropertyListingTile } from './PropertyListingTile';

const nothing = () => undefined;

/**
 * `getByRole` throws unless there is exactly one link, so this checks the role along with the
 * name.
 */
const cardName = () => screen.getByRole('link').props.accessibilityLabel;

/**
 * The values sit on edges: a null price reads "price on request", a mileage of 0 is still a fact
 * and reads "0 km", and an import status of UNKNOWN is left out.
 */
const car: AssetListingSummary = {
  listingId: 'car',
  vertical: 'MOTORS',
  title: 'Saloon car',
  kind: 'CAR',
  state: 'LIVE',
  askingPrice: null,
  town: 'Jinja',
  seller: { channel: 'C2C' },
  vehicle: { make: 'Toyota', mileage: 0, mileage_unit: 'KM', fuel_type: 'STEAM_POWER', import_status: 'UNKNOWN' },
};
/**
 * It keeps the vehicle facts of `car`, yet none may be read out, because the facts are chosen by
 * `vertical`.
 */
const house: AssetListingSummary = { ...car, vertical: 'PROPERTY', kind: 'HOUSE', title: 'House', askingPrice: '5000' };

// A mileage of 9 without a unit is dropped, and so are 0 bedrooms, while an area given as the text
// "1012" becomes "1,012 m²".
it.each<[string, Partial<ComponentProps<typeof AssetListingTile>>, string]>([
  ['a vehicle', { listing: car }, 'Toyota, price on request, 0 km, steam power, Jinja, Private seller'],
  [
    'one without a unit for its mileage, in a comparison',
    { listing: { ...car, vehicle: { mileage: 9, model_year: 2012 } }, compareSelected: false },
    'Tap to compare, Saloon car, price on request, 2012, Jinja, Private seller',
  ],
  [
    'a property',
    { listing: { ...house, property: { area_sqm: '1012', bedrooms: 0, bathrooms: 2, tenure: 'MAILO' } } },
    'House, UGX 5,000, 1,012 m², 2 bath, mailo, Jinja, Private seller',
  ],
  [
    'a price in another currency',
    { listing: { ...house, askingPrice: 120_000, currency: 'USD' } },
    'House, USD 120,000, Jinja, Private seller',
  ],
])('reads out %s', (_, { listing = car, compareSelected }, sentence) => {
  render(<AssetListingTile listing={listing} compareSelected={compareSelected} onPress={nothing} />);
  expect(cardName()).toBe(sentence);
});

it('shows a property as a choice while listings are compared', () => {
  // Without a town or a district the place falls back on its fixed words, and a single bedroom
  // must be worded in the singular.
  const listing = { ...house, town: null, state: 'UNDER_OFFER', property: { bedrooms: 1 } };
  render(<PropertyListingTile listing={listing} compareSelected onPress={nothing} />);
  const name = 'Selected for comparison, House, UGX 5,000, Location not provided, 1 bedroom, Under offer';
  screen.getByRole('button', { name, selected: true });
});
