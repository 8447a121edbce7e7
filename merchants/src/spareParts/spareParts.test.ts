/*
 * Checks the rules for spare parts with plain objects: the texts that identify and find a part,
 * the order in which its facts are asked, and which businesses sell nothing else.
 */
import { partIdentification, partSearchTerms } from './partRules';
import { mainPartAttributes, partsOnlyWorkspace } from './partsWorkspace';

// Blank facts are dropped after trimming, and a part number given as the number 7 becomes text.
it.each([
  [{ part_number: ' 90915 ', vehicle_make: ' ' }, ['Part no. 90915']],
  [{ vehicle_make: 'Toyota', vehicle_year: 2008, part_number: 7 }, ['Part no. 7', 'Toyota 2008']],
  [{ part_number: 'A1', vehicle_make: 'Bajaj', vehicle_model: 'Boxer' }, ['Part no. A1', 'Bajaj Boxer']],
  [{}, []],
])('identifies %j', (part, lines) => expect(partIdentification(part)).toEqual(lines));

// The parts category must come first in the path; below 'tools' it gives no terms.
it('finds only spare parts by their vehicle', () => {
  const part = { part_number: 'A1', vehicle_make: 'Bajaj' };
  expect(partSearchTerms({ ...part, path: ['automotive-motorcycle', 'brakes'] })).toEqual(['A1', 'Bajaj']);
  expect(partSearchTerms({ ...part, path: ['tools', 'automotive-motorcycle'] })).toEqual([]);
});

// With two preferred keys the ranks are colour 2, make 3, model 4 and part_source 5. 'smell' is
// neither required nor preferred, so it is left out.
it('asks for the required facts of a part first', () => {
  const attributes = ['model', 'colour', 'part_source', 'make', 'smell'].map((key) => ({
    key,
    required: key === 'colour',
  }));
  expect(mainPartAttributes(attributes, ['make', 'model']).map(({ key }) => key)).toEqual([
    'colour',
    'make',
    'model',
    'part_source',
  ]);
});

it.each([
  [{ sellingUnrestricted: false, workspaceCategoryIds: ['automotive-motorcycle'] }, true],
  [{ sellingUnrestricted: false, workspaceCategoryIds: ['automotive-motorcycle', 'tools'] }, false],
  [{ sellingUnrestricted: true, workspaceCategoryIds: ['automotive-motorcycle'] }, false],
  [null, false],
])('knows a business for parts alone: %j', (workspace, isPartsOnly) => {
  expect(partsOnlyWorkspace(workspace)).toBe(isPartsOnly);
});
