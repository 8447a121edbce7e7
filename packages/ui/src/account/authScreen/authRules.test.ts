import { ageFrom, formatDobInput, isoToDobInput, parseDob } from './dateOfBirth';
import { PASSWORD_GUIDANCE, passwordProblem } from './passwordProblem';

it.each([
  ['abc', 'Use at least 8 characters.'],
  ['abcdefgh', PASSWORD_GUIDANCE],
  ['abcd 123', PASSWORD_GUIDANCE],
  ['ñandú123', PASSWORD_GUIDANCE],
  ['abcd123!', undefined],
])('the password "%s"', (password, problem) => expect(passwordProblem(password)).toBe(problem));

it.each([
  ['31 / 12 / 1999', '1999-12-31'],
  ['29022000', '2000-02-29'],
  ['29 / 02 / 1999', undefined],
  ['31 / 04 / 1999', undefined],
  ['01 / 01 / 99', undefined],
  ['01 / 01 / 0099', undefined],
])('the date of birth "%s"', (typed, iso) => {
  expect(parseDob(typed)).toBe(iso);
  if (iso) expect(parseDob(isoToDobInput(iso))).toBe(iso);
});

it('separates a date while it is typed', () => {
  expect(['3', '31', '3112', '31/12/1999x5'].map(formatDobInput)).toEqual(['3', '31', '31 / 12', '31 / 12 / 1999']);
});

it('adds a year on the birthday', () => {
  const ages = ['2024-06-14', '2024-06-15', '2024-07-01'].map((now) => ageFrom('2000-06-15', new Date(now)));
  expect(ages).toEqual([23, 24, 24]);
});
