/*
 * Checks which marketplaces a search selects and in what order, with the server's list present,
 * empty, missing or malformed.
 */
import { selectedVerticals } from './selectedVerticals';

const UNLESS_NAMED = ['SHOP', 'BUILD', 'HEALTH', 'FARM', 'MARKET', 'MOTORS'];

// "fertilizers" falls back to the default list: the rule names only the singular, and a bare
// string is no list.
it.each([
  ['brake pads', undefined, ['MOTORS']],
  ['brake pads', ['SHOP', 'BOATS'], ['SHOP', 'MOTORS']],
  ['cement', ['FARM', 'SHOP'], ['BUILD', 'SHOP', 'FARM']],
  ['Poultry feeds and a second-hand truck', null, ['FARM', 'MOTORS', 'MARKET']],
  ['fertilizers', 'FARM', UNLESS_NAMED],
  ['cartoon', [], UNLESS_NAMED],
  ['rice', ['EATS'], ['EATS', ...UNLESS_NAMED]],
])('searches for "%s", with the server naming %j, in %j', (q, intent, verticals) => {
  expect(selectedVerticals(q, false, intent)).toEqual(verticals);
  expect(selectedVerticals(q, true, intent)).toHaveLength(8);
});
