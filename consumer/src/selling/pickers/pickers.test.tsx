/*
 * Checks both category pickers through what a user sees and presses, and through the ids they
 * report. Each test mounts a picker on a small tree with a fixed value and a recording onChange.
 * As that value never follows the choices, the later steps pass only if the picker remembers its
 * own path.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { SellingNode } from '../../records/selling/SellingNode';
import { openPart, press, settle } from '../../testing/openScreen';
import { CategoryCascade } from './CategoryCascade';
import { PartsCategoryPicker } from './PartsCategoryPicker';

/**
 * The id is the name in lower case, so an expected report such as "chargers" can be read off the
 * tree. Names must therefore differ within a tree.
 */
const node = (name: string, children: SellingNode[] = [], listable = true): SellingNode => ({
  id: name.toLowerCase(),
  name,
  children,
  listable,
});

/**
 * Android lies on the fourth level, one deeper than the tiles lead, so only the search can reach
 * it.
 */
const TREE = [
  node('Electronics', [node('Phones', [node('Smartphones', [node('Android')]), node('Chargers')]), node('Radios')]),
  node('Toys'),
];

/**
 * Returns the texts themselves, so a failed comparison shows which prompts were on screen.
 */
const names = (pattern: RegExp) => screen.queryAllByText(pattern).map(({ props }) => props.children);

async function openPicker(Picker: typeof CategoryCascade, value: string, tree = TREE, disabled = false) {
  const onChange = jest.fn();
  await openPart(<Picker tree={tree} value={value} onChange={onChange} disabled={disabled} />, {});
  // Flattens the arguments of all calls into one list, in order, so a report too many fails the
  // test as well.
  return { reported: () => onChange.mock.calls.flat() };
}

it('leads down the levels of the second-hand categories and back, and reports only what is chosen to its end', async () => {
  // No category has this id, so the picker has to begin at the top.
  const { reported } = await openPicker(CategoryCascade, 'unknown');
  expect(names(/^Choose/)).toEqual(['Choose category']);
  await press('Electronics');
  await press('Phones');
  expect(names(/^Choose/)).toEqual(['Choose sub-subcategory']);
  await press('Chargers');
  expect(names(/^Choose/)).toEqual([]);
  await press('Change Category: Electronics');
  // Electronics and Phones are groups and report an empty text, Chargers has no children and
  // reports its id, and going back clears it again.
  expect(reported()).toEqual(['', '', 'chargers', '']);
  expect(names(/^Choose/)).toEqual(['Choose category']);
});

it('starts at the category of the form, and reaches the lowest categories by the search', async () => {
  const { reported } = await openPicker(CategoryCascade, 'radios');
  expect(screen.getByRole('button', { name: 'Change Subcategory: Radios' })).toBeTruthy();
  fireEvent.changeText(screen.getByLabelText('Search categories'), 'andr');
  await settle();
  // A hit shows the path above the category, and that line is pressed here. The report is still
  // the id of Android itself.
  fireEvent.press(screen.getByText('Electronics › Phones › Smartphones'));
  expect(reported()).toEqual(['android']);
  expect(names(/^Choose/)).toEqual([]);
});

it.each([
  ['things', CategoryCascade],
  ['spare parts', PartsCategoryPicker],
])('locks the categories of %s', async (_, Picker) => {
  await openPicker(Picker, 'phones', TREE, true);
  // getAllByRole throws when it finds no button, so the loop cannot pass by checking nothing.
  for (const button of screen.getAllByRole('button')) expect(button).toBeDisabled();
});

it('locks what the search finds, too', async () => {
  await openPicker(CategoryCascade, '', TREE, true);
  fireEvent.changeText(screen.getByLabelText('Search categories'), 'radio');
  await settle();
  expect(screen.getByRole('button', { name: /Radios/ })).toBeDisabled();
});

it('leads by pictures to a part that can be listed', async () => {
  // Engines has no children but is not listable, which parts the two conditions: reaching an end
  // is not enough to be reported.
  const parts = [node('Car', [node('Brakes'), node('Engines', [], false)], false), node('Tyres')];
  const { reported } = await openPicker(PartsCategoryPicker, '', parts);
  await press('Car');
  await press('Engines');
  // Brakes is a sibling of Engines, so its absence shows that the picker did go down to Engines.
  expect(screen.queryByRole('button', { name: 'Brakes' })).toBeNull();
  await press('Change part type');
  await press('Brakes');
  await press('Change part type');
  await press('Change part type');
  // In order: Car, Engines, back to Car, Brakes, back to Car, back to the top. Only Brakes may
  // report an id.
  expect(reported()).toEqual(['', '', '', 'brakes', '', '']);
  expect(screen.getByRole('button', { name: 'Tyres' })).toBeTruthy();
});
