/*
 * Walks through the selling form by the words that a seller sees and checks how it reacts to
 * categories, questions, photo suggestions, a private pickup place and the packed weight. Tests of
 * a new item start from `openNewItem`, which lays `MARKET` and the test's own replies over those
 * of the selling server. It hands back the very `answers` object that the screen was opened with,
 * so a test can change a reply while the screen is open. Tests of a saved item open the screen
 * with a listing id instead.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { type Answers, openScreen, press, pressBack, refusal, settle } from '../../testing/openScreen';
import { LISTING, node, savedListing, sellingServer } from '../testing/sellingServer';

const shows = (text: string | RegExp) => screen.queryByText(text) !== null;
const typed = (label: string) => screen.getByLabelText(label).props.value;

/** People sell toys here, and parts too. */
const MARKET = {
  'GET /catalogue/tree': {
    vertical: 'MARKET',
    categories: [node('toys', 'Toys'), node('brakes', 'Brakes'), node('books', 'Books', [node('novels', 'Novels')])],
  },
  'GET /consumer/selling/categories/toys/questions': {
    category_id: 'toys',
    questions: [{ key: 'age', label: 'For which age?', required: true, kind: 'CHOICE', choices: ['0 to 3', '4 to 9'] }],
  },
};

/**
 * Later spreads win, so `more` can replace a reply of `MARKET` or of the selling server. The test
 * begins on step 1 with one photo chosen.
 */
async function openNewItem(more: Answers = {}) {
  const answers: Answers = { ...sellingServer().answers, ...MARKET, ...more };
  const server = await openScreen('SellListing', undefined, answers);
  await screen.findByText('0 of 8 photos · At least 1 needed to publish');
  await press('Choose a photo');
  return { ...server, answers };
}

it('turns into the steps of a spare part and back, and forgets the answers of another category', async () => {
  await openNewItem();
  await press('Next');
  await press('Toys');
  await press('4 to 9');
  expect(screen.getByRole('button', { name: '4 to 9' })).toBeSelected();
  // Going through the choice of category clears the answers, even when the same category is chosen
  // again.
  await press('Change Category: Toys');
  await press('Toys');
  expect(screen.getByRole('button', { name: '4 to 9' })).not.toBeSelected();
  await press('Change Category: Toys');
  await press('Brakes');
  // Brakes are a spare part, which has a step of its own after the photos. The seller stays at
  // step 2 while the total grows from 4 to 5, and falls back to 4 below.
  expect([shows('Step 2 of 5'), shows('2. What part is it?')]).toEqual([true, true]);
  await press('Sell something else');
  expect([shows('Step 2 of 4'), shows('Choose category')]).toEqual([true, true]);
});

it('asks for the exact category of somebody who has chosen a group, and chooses none for them', async () => {
  await openNewItem();
  await press('Next');
  // The commas on both sides show that the category is named in the middle of the list of what is
  // missing, not alone.
  expect(shows(/, a category, /)).toBe(true);
  await press('Books');
  expect(shows(/, the exact category, /)).toBe(true);
  await press('Novels');
  // This pattern fits both wordings above, so neither demand may be left.
  expect(shows(/category, /)).toBe(false);
});

it('leads somebody who looks for "boda" among the categories to where vehicles are sold', async () => {
  const { container } = await openNewItem();
  await press('Next');
  fireEvent.changeText(screen.getByLabelText('Search categories'), 'boda');
  await settle();
  await press(/^No matching categories/, 'link');
  await press('A vehicle');
  expect(container.getCurrentRoute()).toMatchObject({ name: 'AssetSell', params: { vertical: 'MOTORS' } });
});

it('goes on with the categories and questions that it has while they are read again, and after that has failed', async () => {
  const { answers, queries } = await openNewItem();
  const isComplete = () => !screen.getByRole('button', { name: 'Next' }).props.accessibilityState.disabled;
  // Holds back the reads of categories and questions, then refuses them, and tells whether "Next"
  // could be pressed while they hung and after they failed. The refusals stay in `answers`, so
  // later reads fail as well until a test puts a reply back.
  const failsLate = async () => {
    let fail = () => {};
    const waiting = new Promise<void>((end) => {
      fail = end;
    });
    const reads = Object.keys(answers).filter((call) => /categories|tree/.test(call));
    for (const read of reads) answers[read] = () => waiting.then(() => refusal(503, 'Busy'));
    // Not awaited, because its promise would wait for the reads, which hang until `fail` is called
    // below.
    void queries.invalidateQueries();
    await settle();
    const isCompleteMeanwhile = isComplete();
    fail();
    await settle();
    return [isCompleteMeanwhile, isComplete()];
  };
  const BRAKES = 'GET /consumer/selling/categories/brakes/questions';
  // Set aside because `failsLate` overwrites this entry, and the brakes are to be readable again
  // later.
  const brakes = answers[BRAKES];
  await press('Next');
  fireEvent.changeText(screen.getByLabelText('What are you selling?'), 'Wooden car');
  fireEvent.changeText(screen.getByLabelText('Describe the item'), 'A car');
  await press('Toys');
  // `getByText` throws when nothing matches, so this line is a check by itself. "A car" has 5
  // characters, fewer than the 10 asked for.
  screen.getByText(
    'Still missing: the condition, a description of at least 10 characters, an answer to “For which age?”.',
  );
  fireEvent.changeText(screen.getByLabelText('Describe the item'), 'A red toy car of wood.');
  for (const name of ['4 to 9', 'Used']) await press(name);
  expect(shows(/^Still missing/)).toBe(false);
  expect(await failsLate()).toEqual([true, true]);
  expect(shows('For which age?')).toBe(true);
  // The questions about toys do not count for brakes.
  await press('Change Category: Toys');
  await press('Brakes');
  fireEvent.changeText(screen.getByLabelText('Name of the part'), 'Brake pads');
  // The questions about brakes have been refused so far, so there is nothing older to go on with,
  // and the step stays closed although the name is filled in.
  expect(isComplete()).toBe(false);
  answers[BRAKES] = brakes;
  void queries.invalidateQueries();
  await settle();
  expect(await failsLate()).toEqual([true, true]);
});

it('fills only empty fields with what the first photo shows', async () => {
  const seen = { title: 'Red car', description: 'A red toy car of wood.', category_id: 'toys', category_path: 'Toys' };
  await openNewItem({ 'POST /consumer/selling/photo-suggestions': seen });
  await press('Next');
  // Typed before the suggestions are asked for, so that the suggested title "Red car" meets a
  // field that is not empty.
  fireEvent.changeText(screen.getByLabelText('What are you selling?'), 'Wooden car');
  await press('Back: step 1');
  await press('Let Marevo AI describe my item');
  // Suggestions belong to the photo they were read from and go away with it.
  await press('Remove: photo 1');
  expect(shows('Check these suggestions')).toBe(false);
  await press('Choose a photo');
  await press('Let Marevo AI describe my item');
  await press('Use suggestions');
  expect(shows(/^Check the suggested details/)).toBe(true);
  await press('Next');
  // The typed title stays, the empty description is filled, and the questions about toys show that
  // the category was taken over too.
  expect([typed('What are you selling?'), typed('Describe the item')]).toEqual(['Wooden car', seen.description]);
  expect(shows('For which age?')).toBe(true);
});

it.each([
  ['the customer', false, [{ savedLocationId: 'home', expectedVersion: 4 }]],
  ['no agent', true, []],
])('lets %s choose the private place of a sold thing', async (_, assisted, sent) => {
  const { answers } = sellingServer(savedListing({ state: 'ACTIVE' }));
  const pickup = `${LISTING}/direct-pickup`;
  // Without a `level` the place is offered; "Field" is marked as needing review and is left out of
  // the menu.
  const place = (id: string, label: string, level?: string) => ({
    saved_location_id: id,
    label,
    confidence: { level },
  });
  const { calls } = await openScreen(
    'SellListing',
    { listingId: 'l1' },
    {
      ...answers,
      [`GET ${pickup}`]: { pickup: null },
      [`PUT ${pickup}`]: { pickup: { savedLocationId: 'home' } },
      'GET /consumer/saved-locations': [place('home', 'Home'), place('field', 'Field', 'NEEDS_REVIEW')],
    },
    { assisted },
  );
  await press('Edit item details');
  // Four presses lead from step 1 to step 5.
  for (let step = 1; step < 5; step++) await press('Next');
  await pressBack(); // the phone's own way back
  expect(shows('Step 4 of 5')).toBe(true);
  await press('Next');
  expect(shows('Collect from my place (optional)')).toBe(!assisted);
  if (!assisted) {
    await press('Private pickup location');
    // Two places are answered and one is hidden, so the menu holds "Home" and one entry that is
    // not "Field".
    expect([screen.getAllByRole('menuitem').length, shows('Field')]).toEqual([2, false]);
    fireEvent.press(screen.getByRole('menuitem', { name: 'Home' }));
    expect(shows(/^Add packed weight and dimensions/)).toBe(true);
  }
  fireEvent.press(screen.getByTestId('c2c-save'));
  await settle();
  expect(calls(`PUT ${pickup}`).map(({ body }) => body)).toEqual(sent);
  // An item on sale is saved without being submitted again, and its steps close afterwards.
  expect(calls(`POST ${LISTING}/submit`)).toEqual([]);
  expect([shows('Changes saved.'), shows(/^Step/)]).toEqual([true, false]);
});

it('takes the comma of a keypad for a decimal point in the packed size', async () => {
  const { answers } = sellingServer(savedListing());
  await openScreen('SellListing', { listingId: 'l1' }, answers);
  // "Next" three times leads to step 4, where the delivery options have to be unfolded before the
  // weight can be typed.
  for (const name of ['Next', 'Next', 'Next', 'Delivery options', 'Add packed size and weight']) await press(name);
  fireEvent.changeText(screen.getByLabelText('Weight (kg)'), '45,5');
  expect(typed('Weight (kg)')).toBe('45.5');
});
