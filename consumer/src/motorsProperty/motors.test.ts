/*
 * Checks the vehicle helpers by sample input: the query text, complaints, summary phrases, kinds
 * and the section that opens. Filter samples are spread over one empty set, so what differs in a
 * result comes from the sample alone.
 */
import { clearMotorFilters, motorFilterError, motorFilterSummary, motorQuery } from './motorFilters';
import { motorsSection } from './motorsSection';
import { vehicleKindForCreation, vehicleKindLabel, vehicleRequiredFields } from './vehicleWords';

const NONE = clearMotorFilters('');
/**
 * Written out here, not imported, so new wording in motorFilterError must be changed here too.
 */
const PRICE = 'Enter a positive price in shillings.';
const YEAR = 'Enter a four-digit year between 1900 and 2100.';

it('writes a search the way that a form does, each filter in its place', () => {
  const filters = { ...NONE, q: ' Toyota  Premio ', kind: 'CAR,SUV', maxPrice: '15000000', sort: 'price_asc' };
  // Outer spaces go, but both inner ones stay, each as a plus.
  const words = 'vertical=MOTORS&q=Toyota++Premio&kind=CAR%2CSUV&max_price=15000000&sort=price_asc';
  expect(motorQuery(filters)).toBe(words);
  // An offset of 0 still adds the paging. Only a missing offset leaves it out.
  expect(motorQuery(filters, 0)).toBe(`${words}&view=cards&limit=20&offset=0`);
  const more = { minYear: '2010', fuel: 'PETROL', transmission: 'CVT', importStatus: 'NEW', cityId: 'k 1' };
  // The space goes before the cut: 81 letters become 80. Cutting first would leave 79.
  expect(motorQuery({ ...NONE, district: ` ${'d'.repeat(81)}`, ...more })).toBe(
    `vertical=MOTORS&district=${'d'.repeat(80)}&city_id=k+1&min_year=2010&fuel=PETROL&transmission=CVT&import_status=NEW`,
  );
});

it('cuts a long search, but no emoji in two', () => {
  expect(motorQuery({ ...NONE, q: 'a'.repeat(130) })).toBe(`vertical=MOTORS&q=${'a'.repeat(120)}`);
  // The emoji takes two UTF-16 units, so 119 letters and the emoji make 121. A plain cut at 120
  // would keep half of it.
  expect(motorQuery({ ...NONE, q: `${'a'.repeat(119)}🚗` })).toBe(`vertical=MOTORS&q=${'a'.repeat(119)}`);
});

// Each row holds the filters, the text they add and the complaint. An unknown fuel or sort is
// dropped without one, as only price and year are checked.
it.each([
  [{ maxPrice: '000' }, '', PRICE],
  [{ maxPrice: '0050' }, '&max_price=0050', undefined],
  [{ maxPrice: '9'.repeat(14) }, `&max_price=${'9'.repeat(14)}`, undefined],
  [{ maxPrice: '9'.repeat(15) }, '', PRICE],
  [{ minYear: '1899' }, '', YEAR],
  [{ minYear: '1900' }, '&min_year=1900', undefined],
  [{ minYear: '2101' }, '', YEAR],
  [{ minYear: '15' }, '', YEAR],
  [{ fuel: 'petrol', sort: 'newest' }, '', undefined],
])('sends of %j only what makes sense, and says what does not', (filters, sent, error) => {
  expect(motorQuery({ ...NONE, ...filters })).toBe(`vertical=MOTORS${sent}`);
  expect(motorFilterError({ ...NONE, ...filters })).toBe(error);
});

it('sums the filters up', () => {
  const filters = { ...NONE, maxPrice: '15000000', district: 'Gulu', cityId: '7', minYear: '2015', sort: 'price_desc' };
  // The unknown transmission adds no phrase, and the sort comes last whatever the order of the
  // keys.
  expect(motorFilterSummary({ ...filters, fuel: 'LPG', transmission: 'unknown', importStatus: 'LOCAL_USED' })).toEqual([
    'Up to UGX 15,000,000',
    'Gulu',
    'Selected town',
    '2015 or newer',
    'Gas (LPG)',
    'Used in Uganda',
    'Highest price first',
  ]);
  expect(motorFilterSummary({ ...NONE, maxPrice: '0', minYear: '15' })).toEqual([]);
});

it('knows the kinds of new and of older listings', () => {
  // COMMERCIAL_VEHICLE can't be chosen for a new listing, yet it keeps a label below for older
  // ones.
  expect([' boda ', 'suv', 'COMMERCIAL_VEHICLE', 4].map(vehicleKindForCreation)).toEqual([
    'MOTORCYCLE',
    'SUV',
    undefined,
    undefined,
  ]);
  expect(['TRICYCLE', 'COMMERCIAL_VEHICLE', 'SHIP'].map(vehicleKindLabel)).toEqual([
    'Three-wheeler',
    'Commercial vehicle (older listing)',
    undefined,
  ]);
  expect(vehicleRequiredFields('CAR')).toHaveLength(11);
  expect(vehicleRequiredFields('CONSTRUCTION_EQUIPMENT').join(' ')).toBe(
    'make model model_year condition fuel_type import_status logbook_available outstanding_finance',
  );
});

// Blank words count as no search, and an unknown section falls back to home.
it.each([
  [undefined, 'home'],
  [{ q: '  ' }, 'home'],
  [{ maxPrice: '5000000' }, 'vehicles'],
  [{ compareSeed: { listingId: '1', title: 'Premio' } }, 'vehicles'],
  [{ motorSection: 'parts', q: 'tyre' }, 'parts'],
  [{ motorSection: 'boats' }, 'home'],
])('%j opens the %s section', (params, section) => expect(motorsSection(params)).toBe(section));
