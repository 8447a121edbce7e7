/*
 * Checks the form's rules as plain functions, without rendering anything: phone number, name,
 * birth date and location. The tables pair an input with its normalized value, or with null or the
 * error text. Tests that depend on the date pass a fixed one, so their results don't change with
 * time.
 */
import { birthDateYears, validateConsumerBirthDate } from './birthDate';
import { normalizeConsumerFullName } from './checkSignUp';
import { normalizeConsumerRegistrationPhone } from './normalizeConsumerRegistrationPhone';
import { registrationUnitOptions, validRegistrationLocation } from './registrationLocation';

// "0001234567" does match the local pattern and becomes +256001234567, but a Ugandan number needs
// 1 to 9 after +256, so it ends as null. "701234567" gets no prefix at all and fails for want of a
// plus.
it.each([
  ['0701 234 567', '+256701234567'],
  ['256701234567', '+256701234567'],
  ['+256 (701) 234-567', '+256701234567'],
  ['00256701234567', '+256701234567'],
  ['+44 7911 123456', '+447911123456'],
  ['701234567', null],
  ['0001234567', null],
  ['+2560701234567', null],
  ['0701 234 56a', null],
])('reads the phone number "%s" as %s', (typed, number) =>
  expect(normalizeConsumerRegistrationPhone(typed)).toBe(number),
);

it.each([
  ['  Sarah \n Namutebi ', 'Sarah Namutebi'],
  ['Ñu', 'Ñu'],
  ['S', null],
  ['12345 +-', null],
  ['a'.repeat(101), null],
])('reads the name "%s" as %s', (typed, name) => expect(normalizeConsumerFullName(typed)).toBe(name));

// The edges lie one day apart: born on 16 June 2006 the person is still 17, on 15 June 1903
// already 121, and on 16 June 1903 still 120, which is allowed.
it.each([
  ['15', '6', '2006', '2006-06-15'],
  ['9', '4', '2001', '2001-04-09'],
  ['16', '6', '2006', 'You must be 18 or older to create a Marevo account.'],
  ['', '', '2001', 'Choose your day, month and year of birth.'],
  ['29', '2', '2001', 'Choose a valid date of birth.'],
  ['31', '4', '2001', 'Choose a valid date of birth.'],
  ['16', '6', '2024', 'Choose a valid date of birth.'],
  ['15', '6', '1903', 'Choose a valid date of birth.'],
  ['16', '6', '1903', '1903-06-16'],
])('on 15 June 2024, born on %s/%s/%s: %s', (day, month, year, result) => {
  const { iso, error } = validateConsumerBirthDate({ day, month, year }, new Date('2024-06-15T20:00:00Z'));
  // Exactly one of the two is null, so a single column can hold either the date or the error.
  expect(iso ?? error).toBe(result);
});

it('offers 122 years of birth', () => {
  const years = birthDateYears(new Date('2024-06-15'));
  expect([years.length, years[0], years.at(-1)]).toEqual([122, '2024', '1903']);
});

describe('districts and cities', () => {
  const units = [
    { unitId: 'w', region: 'C', name: 'Wakiso', type: 'DISTRICT' },
    { unitId: 'k', region: 'C', name: 'Kampala', type: 'CITY' },
    { unitId: 'j', region: 'E', name: 'Jinja', type: 'CITY' },
  ];

  // The strict form sorts by label, so Kampala comes first; the other keeps the order of the list
  // and adds nothing to a district's name.
  it.each([
    ['C', true, ['Kampala City', 'Wakiso District']],
    ['C', false, ['Wakiso', 'Kampala City']],
    ['', true, []],
  ])('of region "%s", strict: %s', (region, strict, labels) => {
    expect(registrationUnitOptions(units, region, strict).map(({ label }) => label)).toEqual(labels);
  });

  // Unit j exists but lies in region E, so it is invalid under C. An unknown region makes its unit
  // invalid too, whatever the unit is.
  it.each([
    ['C', 'w', true, true],
    ['C', 'j', true, false],
    ['X', 'j', false, false],
  ])('region %s and unit %s: valid %s and %s', (region, administrativeUnitId, validRegion, validUnit) => {
    const lists = { regions: [{ region: 'C', name: 'Central' }], units };
    expect(validRegistrationLocation(lists, { region, administrativeUnitId })).toEqual({ validRegion, validUnit });
  });
});
