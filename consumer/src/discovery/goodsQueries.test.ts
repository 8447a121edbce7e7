/*
 * Checks how a customer's words are matched to a marketplace. The first table tries the word
 * patterns one by one, the others the decision made by assistantGoodsPresentation, which also
 * weighs the marketplace that is open.
 */
import { assistantGoodsPresentation } from './assistantGoodsPresentation';
import { automotivePartsQuery, constructionGoodsQuery, healthcareGoodsQuery } from './goodsQueries';

it.each([
  ['construction', constructionGoodsQuery, ['20 bags of Cement', 'tiles for bathroom'], ['cementing', 'switch']],
  ['healthcare', healthcareGoodsQuery, ['BP machine', 'vitamin C'], ['medical']],
  [
    'vehicle part',
    automotivePartsQuery,
    ['gearbox for a pickup', 'two gearboxes', 'tires', 'car batteries'],
    ['car', 'car battery_2'],
  ],
])('finds whole %s words', (_, matches, found, missed) => {
  // Both lists are compared in one go, so a failure shows which phrase was wrongly missed or
  // found.
  expect([found.filter(matches), missed.filter(matches)]).toEqual([found, []]);
});

// A marketplace called by name wins over the open one, and two subjects or two names at once give
// null.
it.each([
  [undefined, 'brake pads', 'MOTORS'],
  [undefined, 'paracetamol', 'HEALTH'],
  [undefined, 'cement and paracetamol', null],
  [undefined, 'maize seeds', 'FARM'],
  [undefined, 'a phone', null],
  ['SHOP', 'cheap shoes', 'SHOP'],
  ['MOTORS', 'seat covers', 'MOTORS'],
  ['HEALTH', 'brake pads', 'HEALTH'],
  ['HEALTH', 'marevo build', 'BUILD'],
  ['MOTORS', 'marevo farm', 'FARM'],
  ['SHOP', 'marevo motors and marevo shop', null],
  ['SHOP', 'marevo health and marevo farm', null],
])('with %s open, "%s" is about %s', (current, text, presentation) => {
  expect(assistantGoodsPresentation(current, text)).toBe(presentation);
});

it('keeps the shop and building goods out of the answer where they may not be opened', () => {
  // With false as the third argument the open shop gives null, while cement still leads to BUILD.
  expect(assistantGoodsPresentation('SHOP', 'cheap shoes', false)).toBeNull();
  expect(assistantGoodsPresentation(null, 'cement', false)).toBe('BUILD');
});
