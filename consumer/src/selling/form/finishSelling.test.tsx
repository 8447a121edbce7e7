/*
 * Checks at which step an item opens when its seller comes from the list or from the news, and
 * where the way back leads from there. `openSeller` shows the selling page with one item, and
 * `finish` goes on from it through "Finish selling". Tests hold back or refuse single replies to
 * see what the page does without them.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { PersonalListing } from '../../records/selling/PersonalListing';
import { type Answers, openScreen, press, pressBack, refusal, settle } from '../../testing/openScreen';
import { savedListing, sellingServer } from '../testing/sellingServer';

const CATEGORIES = 'GET /consumer/selling/categories';
const shows = (text: string | RegExp) => screen.queryByText(text) !== null;

/** Opens the page of a seller who has one item. */
async function openSeller(fields: Partial<PersonalListing> = {}, more: Answers = {}) {
  // The same object serves as the server's listing and as the only entry of the list, so both
  // agree in every field.
  const draft = savedListing(fields);
  const answers = {
    ...sellingServer(draft).answers,
    'GET /consumer/selling/availability': { has_profile: true, selling_open: true, terms: { accepted: true } },
    'GET /consumer/selling/home': { handover: 0, returns: 0, unread: 0, available_to_withdraw: '0' },
    'GET /consumer/selling/listings': { listings: [draft] },
  };
  await openScreen('Sell', undefined, { ...answers, ...more });
  await settle();
}

/** Taps "Finish selling" below a draft in the seller's own list. */
async function finish(...seller: Parameters<typeof openSeller>) {
  await openSeller(...seller);
  await press(/^Finish selling/);
  await settle();
}

it('shows no step before it is known which one to open, and leads back from there to the list', async () => {
  // A promise runs its function at once, so `answer` is already the resolver when `finish` starts.
  let answer = (_: unknown) => {};
  const late = new Promise((done) => (answer = done));
  await finish({}, { [CATEGORIES]: () => late });
  // Which step is the first unfinished one depends on the categories, so no step may flash up
  // before they arrive.
  expect(shows(/^Step /)).toBe(false);
  answer(sellingServer().answers[CATEGORIES]);
  await settle();
  expect(shows('Step 5 of 5')).toBe(true);
  expect(screen.getByRole('button', { name: 'Put approved item on sale' })).toBeEnabled();
  // Step 5 is where the page was opened, so back leaves it instead of going to step 4. Opened by
  // its title, the same draft begins at step 1.
  await pressBack();
  await press('Open Brake pads');
  expect(shows('Step 1 of 5')).toBe(true);
});

// A complete draft opens at its last step, while a rejected item starts from the beginning.
it.each<[PersonalListing['state'], string]>([
  ['DRAFT', 'Step 5 of 5'],
  ['REJECTED', 'Step 1 of 5'],
])('leads from the news of an item to what is to do with it: %s', async (state, step) => {
  const news = { id: 'n', title: 'Checked', body: 'See it.', target: { type: 'C2C_LISTING', id: 'l1' } };
  await openSeller({ state }, { 'GET /consumer/selling/notifications': { notifications: [news] } });
  await press('Updates');
  await press('Open item: Checked');
  await settle();
  expect(shows(step)).toBe(true);
});

it('opens a draft at the start where nobody knows what is missing', async () => {
  await finish({}, { [CATEGORIES]: refusal(503, 'Busy') });
  expect(shows(/^Step 1 of/)).toBe(true);
});

it('opens the step where something is missing, and leads back to it from the next one', async () => {
  // A price of 0 counts as missing, so the draft opens at the step of the price, which is step 4.
  await finish({ price: '0' });
  expect(shows('Step 4 of 5')).toBe(true);
  fireEvent.changeText(screen.getByLabelText('Price (UGX)'), '50000');
  await press('Next');
  await pressBack();
  expect(shows('Step 4 of 5')).toBe(true);
});

it('leads back through all steps once the seller goes through them from the first', async () => {
  await finish();
  // Reaching step 1 frees the way back from the opening step: at step 5 again, back now leads to
  // step 4 and not to the list.
  for (const step of [4, 3, 2, 1]) await press(`Back: step ${step}`);
  for (let step = 1; step < 5; step++) await press('Next');
  await pressBack();
  expect(shows('Step 4 of 5')).toBe(true);
});

it('takes a pickup point that was set back for no change, but not once another one may have been saved', async () => {
  // Gives "Ntinda" the id s1 and "Wandegeya" the id s2. The draft already has the first one, so
  // choosing it again below leaves nothing unsaved.
  const options = ['Ntinda', 'Wandegeya'].map((name, at) => ({ station_id: `s${at + 1}`, name, operational: true }));
  await finish(
    {},
    {
      'GET /consumer/selling/pudos/saved': { options },
      'PATCH /consumer/selling/listings/l1': refusal(504, 'Out of time.'),
    },
  );
  // Looked up anew at each call, since the button may have been drawn again in between.
  const putOnSale = () => screen.getByRole('button', { name: 'Put approved item on sale' });
  await press('Wandegeya');
  expect(putOnSale()).toBeDisabled();
  await press('Ntinda');
  expect(putOnSale()).toBeEnabled();

  // The save runs out of time, so the server may hold the second point by now. Going back to the
  // first one is then a change that still has to be saved, and the item cannot be put on sale yet.
  await press('Wandegeya');
  await press('Ask Marevo to check');
  await press('Ntinda');
  expect(putOnSale()).toBeDisabled();
});
