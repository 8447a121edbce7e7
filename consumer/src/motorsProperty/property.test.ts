/*
 * Checks how a property search is written as a query, which budgets are accepted and how a plot's
 * size is put into words.
 */
import { propertyQuery, validPropertyBudget } from './propertyFilters';
import { propertySize } from './propertyWords';

const NONE = { q: '', kind: '', maxPrice: '', district: '', tenure: '', sort: '' };

it('writes a search with the filters in their order', () => {
  expect(propertyQuery(NONE)).toBe('vertical=PROPERTY');
  // The offset of 20 adds the paging part. A budget of 0 is still written, because `propertyQuery`
  // doesn't check it.
  expect(propertyQuery({ ...NONE, q: ' land (Wakiso) ', maxPrice: '0', tenure: 'MAILO', sort: 'price_desc' }, 20)).toBe(
    'vertical=PROPERTY&q=land+%28Wakiso%29&max_price=0&tenure=MAILO&sort=price_desc&view=cards&limit=20&offset=20',
  );
});

// Fifteen digits is the upper limit; zero, separators and spaces are refused.
it.each([
  ['', true],
  ['1', true],
  ['9'.repeat(15), true],
  ['0', false],
  ['9'.repeat(16), false],
  ['5,000', false],
  [' 5', false],
])('takes the budget "%s": %s', (budget, isValid) => expect(validPropertyBudget(budget)).toBe(isValid));

// An absent or unknown unit falls back to `area_sqm`; a zero area gives no text.
it.each([
  [{ area: 1234.5678, area_unit: 'ACRE' }, '1,234.568 acres'],
  [{ area: '2.5', area_unit: 'HECTARE' }, '2.5 hectares'],
  [{ area: 2, area_unit: 'SQ_FT' }, '2 ft²'],
  [{ area: 0.5, area_sqm: 1234.5 }, '1,234.5 m²'],
  [{ area: 3, area_unit: 'ROODS', area_sqm: 12000 }, '12,000 m²'],
  [{ area: 0, area_unit: 'HECTARE' }, undefined],
  [null, undefined],
])('writes the size of %j as %s', (facts, text) => expect(propertySize(facts)).toBe(text));
