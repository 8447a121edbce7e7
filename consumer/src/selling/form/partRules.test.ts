/*
 * Pins down the rules for parts on small hand-made trees and tables: which categories are offered,
 * how a part is described, and which prices and answers pass. The cases share no state, only the
 * helper that builds a tree.
 */
import type { SellingNode } from '../../records/selling/SellingNode';
import { partsCategoryPath, personalPartsLeaf, personalPartsTree } from '../pickers/sellingTree';
import { partPriceValid, partQuestionsComplete } from './listingAnswers';
import { partDescription } from './partWords';

/**
 * A node without children can be listed in unless the third argument says otherwise.
 */
const node = (id: string, children: SellingNode[] = [], listable = children.length === 0): SellingNode => ({
  id,
  name: id,
  children,
  listable,
});

it('takes the parts out of the tree of all things', () => {
  const parts = node('automotive-motorcycle', [
    node('tyres'),
    node('closed', [], false),
    node('car', [node('brakes')]),
  ]);
  expect(personalPartsTree([node('toys'), parts]).map(({ id }) => id)).toEqual(['tyres', 'car']);
  // The parts count only at the top of the tree, not below another group.
  expect(personalPartsTree([node('all', [parts])])).toEqual([]);
});

it('finds a category that things can be listed in, past a group of the same name', () => {
  const tree = [node('car', [node('oil', [node('brakes')])]), node('more', [node('oil')])];
  expect(personalPartsLeaf(tree, 'oil')).toBe(tree[1]?.children[0]);
  expect(personalPartsLeaf(tree, 'car')).toBeUndefined();
  // Unlike the leaf search above, the path ends at the first "oil", although that one is a group.
  expect(partsCategoryPath(tree, 'oil').map(({ id }) => id)).toEqual(['car', 'oil']);
  expect(partsCategoryPath(tree, '')).toEqual([]);
});

// Own words come back untrimmed, and "ab" is too short for a name. "constructor" exists on every
// plain object, so it must not pass for a condition.
it.each([
  ['Brake pads', 'USED', '  ', 'Used part: Brake pads.'],
  [' Brake pads ', 'REFURBISHED', undefined, 'Repaired / renewed part: Brake pads.'],
  ['Brake pads', 'USED', ' Own words ', ' Own words '],
  ['ab', 'USED', '', ''],
  ['Brake pads', 'constructor', '', ''],
])('describes the part "%s" (%s)', (title, condition, own, text) => {
  expect(partDescription(title, condition, own)).toBe(text);
});

it('takes whole shillings above 0 as a price', () => {
  const prices = ['007', '1'.repeat(12), '0', '00', '1'.repeat(13), '1.5', '1 500', ''];
  expect(prices.filter(partPriceValid)).toEqual(['007', '1'.repeat(12)]);
});

// "yes" fails because case counts. "SEVERAL" is an unknown kind, so its choices are not checked.
it.each([
  ['TEXT', true, '  ', false],
  ['TEXT', true, 'A4', true],
  ['YES_NO', true, 'yes', false],
  ['YES_NO', false, 'NO', true],
  ['CHOICE', true, ' Copy ', true],
  ['CHOICE', false, '', true],
  ['CHOICE', false, 'Other', false],
  ['SEVERAL', true, 'Other', true],
])('%s, required: %s, answered "%s": %s', (kind, required, answer, isComplete) => {
  const question = { key: 'q', label: 'Q', kind, required, choices: ['Copy'] };
  expect(partQuestionsComplete([question], { q: answer })).toBe(isComplete);
});
