/*
 * Pins down the price texts, including unknown models and missing prices, and the exact query
 * string with which the directory is searched.
 */
import { professionalQuery } from '../api/calls/professionals';
import { servicePrice } from './professionalWords';

it.each([
  ['FROM', '150000', 'From UGX 150,000'],
  ['FIXED', 50_000, 'Fixed price UGX 50,000'],
  ['BARTER', 50_000, 'UGX 50,000'],
  ['QUOTE', null, 'On quotation'],
  ['HOURLY', 0, 'Per hour'],
  ['BARTER', undefined, 'On quotation'],
])('writes the price of a service as %s with %p: %s', (pricing_model, price, text) =>
  expect(servicePrice({ name: 'Inspection', pricing_model, price })).toBe(text),
);

it('asks the directory only for what was chosen', () => {
  // The empty `q` and the false `serviceAreaOnly` leave nothing in the string, while `limit=20` is
  // there without being passed.
  expect(professionalQuery({ vertical: 'PROPERTY', q: '', serviceAreaOnly: false, available: true })).toBe(
    'vertical=PROPERTY&limit=20&available=true',
  );
  // Compared as a whole string, so the order of the parameters counts too.
  expect(
    professionalQuery({
      vertical: 'MOTORS',
      listingId: 'l1',
      district: 'Fort Portal',
      serviceAreaOnly: true,
      profession: 'MECHANIC',
    }),
  ).toBe('vertical=MOTORS&limit=20&profession=MECHANIC&district=Fort+Portal&service_area_only=true&listing_id=l1');
});
