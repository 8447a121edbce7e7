/*
 * Checks what the phone keeps of an unfinished item when its seller leaves, the app ends or
 * sending fails, and that it is offered again in the right place and sent once. The mocked
 * `secureStore` writes to the map `kept`, which outlives a screen but not a test. Many tests
 * replace a reply with a promise and keep its resolver, so that they decide whether the answer
 * comes before or after the seller has left. They then open the item again and compare what is
 * offered with what the server holds.
 */
import { readFileRange, secureStore } from '@marevo/device';
import { type Answers, answerCalls, press, pressBack, refusal, settle } from '@marevo/ui/testing';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { accountKey } from '../../api/clientSession';
import { ConsumerCommerce } from '../../ConsumerCommerce';
import { openScreen } from '../../testing/openScreen';
import { LISTING, savedListing, sellingServer } from '../testing/sellingServer';
import { findKeptListing } from './keptListing';

const shows = (text: string | RegExp) => screen.queryByText(text) !== null;

// Each `openScreen` is a new start of the app, and the phone still has what was kept.
const kept = new Map<string, string>();
// A key that was never kept reads as null, not as undefined.
jest.mocked(secureStore.get).mockImplementation(async (key) => kept.get(key) ?? null);
jest.mocked(secureStore.set).mockImplementation(async (key, value) => void kept.set(key, value));
jest.mocked(secureStore.remove).mockImplementation(async (key) => void kept.delete(key));
// Without this, an item kept in one test would be offered in the next.
beforeEach(() => kept.clear());

/**
 * The server lists no items, so whatever the page shows as begun comes from the phone.
 */
const SELLER = {
  'GET /consumer/selling/availability': { has_profile: true, selling_open: true, terms: { accepted: true } },
  'GET /consumer/selling/listings': { listings: [] },
};

it('keeps an unsaved item for this customer when the agent goes on to the next one, until it is given up', async () => {
  answerCalls({ ...sellingServer().answers, ...SELLER });
  // Takes the page down, so that the next call of `sellFor` renders from nothing and can rely only
  // on what was kept.
  const onExit = jest.fn(() => screen.unmount());
  const sellFor = async (customer: string) => {
    // The membership and the agent's token stay the same for both customers; only the customer
    // differs, and that alone has to keep their items apart.
    const context = { id: customer, membership_id: 'm1', customer_id: customer, expires_at: '2099-01-01T00:00:00Z' };
    render(
      <ConsumerCommerce context={context} name={customer} agentToken="t1" apiBase="https://api.test" onExit={onExit} />,
    );
    while (!shows('Sell something')) await settle();
    await press('Sell something');
    await settle();
    return { isEmpty: shows('No items yet'), isBegun: shows('Not finished yet · 1 photo') };
  };
  await sellFor('amina');
  for (const name of ['Sell an item', 'Choose a photo', 'Back to Agent']) await press(name);
  expect(onExit).toHaveBeenCalledTimes(1);
  // The second customer sees nothing of the item begun for the first one.
  expect(await sellFor('brian')).toEqual({ isEmpty: true, isBegun: false });
  await press('Back to Agent');
  expect(await sellFor('amina')).toEqual({ isEmpty: false, isBegun: true });
  await press('Sell an item');
  expect(shows('You have an unsaved item')).toBe(true);
  // Going back from the question decides nothing, so the item is still listed. "Finish selling"
  // then goes straight into it without asking again.
  for (const name of ['Back', 'Finish selling']) await press(name);
  expect(shows('Not uploaded')).toBe(true);
  // Nothing of this item has been sent, so "Leave" on its page gives it up for good, unlike "Back
  // to Agent" before.
  for (const name of ['Back', 'Leave']) await press(name);
  expect([shows('No items yet'), shows(/^Not finished yet/)]).toEqual([true, false]);
});

it('speaks only of the changes where the item exists, and drops no more than these', async () => {
  const { answers } = sellingServer(savedListing());
  await openScreen('SellListing', { listingId: 'l1' }, answers);
  await press('Choose a photo');
  // Ends the screen without the question about leaving, so the chosen photo stays kept.
  screen.unmount();
  await openScreen('SellListing', { listingId: 'l1' }, answers);
  expect(shows('This item has unsaved changes')).toBe(true);
  await press('Drop the changes');
  // The title comes from the saved listing and is still there; only the photo that was not
  // uploaded is gone.
  expect([shows('Brake pads'), shows('Not uploaded')]).toEqual([true, false]);
});

/** A spare part with two photos, up to the last step. */
async function describePart(answers: Answers) {
  // Opened for motors, the form has the five steps of a spare part from the start. The presses
  // below end on step 5 with a pickup point chosen and nothing sent.
  const shop = await openScreen('SellListing', { presentation: 'MOTORS' }, answers);
  for (const name of ['Choose a photo', 'Choose a photo', 'Next', 'Brakes']) await press(name);
  fireEvent.changeText(screen.getByLabelText('Name of the part'), 'Brake pads');
  await settle();
  for (const name of ['Next', 'Used', 'Next']) await press(name);
  fireEvent.changeText(screen.getByLabelText('Price (UGX)'), '50,000');
  for (const name of ['Next', 'Ntinda']) await press(name);
  return shop;
}

// Photos go out one after the other, so `arrive` belongs to whichever upload is waiting at the
// moment.
it('loses no photo, and sends none twice, when its seller leaves while they go out', async () => {
  const { answers, server, work } = sellingServer();
  let arrive: (answer: object) => void = () => undefined;
  answers[`POST ${LISTING}/photos`] = () => new Promise((resolve) => (arrive = resolve));
  const { container } = await describePart(answers);
  await press('Ask Marevo to check');
  expect(shows('Working… 2 photos still to send')).toBe(true);
  // `work.addPhoto()` stores the photo on the server and returns the reply, so the server and the
  // app learn of it together.
  await act(async () => arrive(work.addPhoto()));
  await settle();
  expect(shows('Working… 1 photo still to send')).toBe(true);
  // While work is running, back does not lead to step 4 but asks about leaving.
  await pressBack();
  expect(shows(/^This item is still being sent\. What has not reached Marevo stays on this phone/)).toBe(true);
  await press('Leave');
  // The second photo arrives after its seller has left the page, and the app still has to note
  // that it is sent.
  await act(async () => arrive(work.addPhoto()));
  await settle();

  // From here uploads are answered at once, so a photo sent twice would make the count below
  // exceed 2.
  answers[`POST ${LISTING}/photos`] = work.addPhoto;
  act(() => container.navigate('SellListing', { presentation: 'MOTORS' }));
  await settle();
  for (const name of ['Go on with it', 'Ask Marevo to check']) await press(name);
  expect([server.listing?.photos?.length, shows(/^Draft saved\./)]).toEqual([2, true]);
});

it('keeps the photos as it has said, when sending them fails before their seller leaves', async () => {
  const { answers } = sellingServer();
  let answer: (what: object) => void = () => undefined;
  answers[`POST ${LISTING}/photos`] = () => new Promise((resolve) => (answer = resolve));
  const { container } = await describePart(answers);
  await press('Ask Marevo to check');
  await pressBack();
  // The upload fails while the question about leaving is still open.
  await act(async () => answer(refusal(503, 'Out of order.')));
  await settle();
  // The pattern is tied to the start of the text: the sentence about the item still being sent has
  // gone, and the promise to keep the rest has not.
  expect(shows(/^What has not reached Marevo stays on this phone/)).toBe(true);
  await press('Leave');
  act(() => container.navigate('SellListing', { presentation: 'MOTORS' }));
  await settle();
  expect(shows('2 photos')).toBe(true);
});

it('keeps photos that could not be sent, also when their seller looks at other steps before leaving', async () => {
  const { answers } = sellingServer();
  answers[`POST ${LISTING}/photos`] = refusal(503, 'Busy');
  const { container } = await describePart(answers);
  await press('Ask Marevo to check');
  const leave = async () => {
    // Each press may lead only one step back, so it is repeated until the question appears.
    while (!shows('Leave')) await pressBack();
    await press('Leave');
    act(() => container.navigate('SellListing', { presentation: 'MOTORS' }));
    await settle();
  };
  await leave();
  await press('Go on with it');
  // Nothing was sent during this second visit. The photos survive it only because the kept form
  // still knows that sending was tried; otherwise "Leave" would drop them.
  await leave();
  expect(shows('2 photos')).toBe(true);
});

it.each(['the item', 'the customer'])(
  'offers the photos where the draft is opened that was made after its seller had left %s',
  async (left) => {
    const { answers, work } = sellingServer();
    let answer: (what: object) => void = () => undefined;
    // The server's answer about the new draft is held back, so the seller leaves before the item
    // has an id.
    answers['POST /consumer/selling/listings'] = () => new Promise((resolve) => (answer = resolve));
    let { container, calls } = await describePart(answers);
    await press('Ask Marevo to check');
    await pressBack();
    await press('Leave');
    // A new start of the app stands for leaving the customer. `calls` still belongs to the first
    // screen, where the request was made.
    if (left === 'the customer') ({ container } = await openScreen('Home', undefined, answers));
    const [made] = calls('POST /consumer/selling/listings');
    if (made) await act(async () => answer(work.create(made)));
    await settle();
    // The photos were kept for an item without an id, and have to be found under the id that the
    // draft got later.
    act(() => container.navigate('SellListing', { listingId: 'l1' }));
    await settle();
    expect(shows('2 photos')).toBe(true);
  },
);

/** The app ends before it is told of the draft that the server makes. */
async function endWhileDraftIsMade({ answers, work }: ReturnType<typeof sellingServer>) {
  let answer: (what: object) => void = () => undefined;
  answers['POST /consumer/selling/listings'] = () => new Promise((resolve) => (answer = resolve));
  const { calls } = await describePart(answers);
  await press('Ask Marevo to check');
  const [made] = calls('POST /consumer/selling/listings');
  // The server makes the draft from the request that was really sent, while the app still waits
  // for its answer.
  if (made) work.create(made);
  screen.unmount();
  // Ends the waiting request only after the screen is gone, so the app does not learn the id of
  // the draft.
  await act(async () => answer(refusal(503, 'Nobody hears this.')));
  answers['POST /consumer/selling/listings'] = work.create;
}

it('goes on in the draft that the app was never told of, and offers it no more as a new item', async () => {
  const selling = sellingServer();
  await endWhileDraftIsMade(selling);
  // Opened by its id, the draft has to be matched with the item that the phone kept as a new one.
  await openScreen('SellListing', { listingId: 'l1' }, selling.answers);
  expect(shows('Brake pads · 2 photos')).toBe(true);
  for (const name of ['Go on with it', 'Ask Marevo to check']) await press(name);
  expect([selling.server.listing?.photos?.length, shows(/^Draft saved\./)]).toEqual([2, true]);
  screen.unmount();
  // After the photos have gone out, nothing may be left under the new item either, or the seller
  // could sell the same thing twice.
  await openScreen('SellListing', { presentation: 'MOTORS' }, selling.answers);
  expect(shows('You have an unsaved item')).toBe(false);
});

// With the draft in the list, a second entry for the same item would be a double. With an empty
// list, the kept item is all the seller can see of it.
it.each([
  [[savedListing()], false],
  [[], true],
])('lists it as begun only if its draft is not listed: %#', async (listings, isBegun) => {
  const selling = sellingServer();
  await endWhileDraftIsMade(selling);
  await openScreen('Sell', undefined, {
    ...selling.answers,
    ...SELLER,
    'GET /consumer/selling/listings': { listings },
  });
  await settle();
  expect(shows('Not finished yet · 2 photos')).toBe(isBegun);
});

// Calls `findKeptListing` directly, with a read that fails. It returns only the owner and no form,
// since a kept new item is not taken for this draft without knowing what is in it. The failed read
// is not repeated.
it('goes on without that draft where the server does not tell what is in it', async () => {
  await endWhileDraftIsMade(sellingServer());
  const read = jest.fn(() => Promise.reject(new Error('No connection')));
  const newOwners = [accountKey('listing part')];
  expect(await findKeptListing('l1', { listingId: 'l1', read, newOwners })).toEqual({ owner: 'l1' });
  expect(read).toHaveBeenCalledTimes(1);
});

it('leaves alone what is on sale by now, when its seller goes on with what they had typed for it', async () => {
  const selling = sellingServer();
  await endWhileDraftIsMade(selling);
  // The price on the server is 40000.00, while the form kept on the phone says 50,000, so an
  // overwrite would show in the comparison at the end.
  const onSale = selling.change({ state: 'ACTIVE', price: '40000.00' });
  await openScreen('SellListing', { presentation: 'MOTORS' }, selling.answers);
  for (const name of ['Go on with it', 'Ask Marevo to check']) await press(name);
  expect(shows('This item was already submitted. Check its status.')).toBe(true);
  expect(selling.server.listing).toEqual(onSale);
});

it('offers the photos of a new item that the app could not send, also where its draft is opened', async () => {
  const { answers, server, work } = sellingServer();
  answers[`POST ${LISTING}/photos`] = refusal(503, 'Busy');
  await describePart(answers);
  // The draft is made, but its photos are refused, so they exist only on the phone.
  await press('Save for later');
  screen.unmount();

  answers[`POST ${LISTING}/photos`] = work.addPhoto;
  await openScreen('SellListing', { listingId: 'l1' }, answers);
  expect(shows('2 photos')).toBe(true);
  await press('Go on with it');
  await press('Save for later');
  expect([server.listing?.photos?.length, shows('Changes saved.')]).toEqual([2, true]);
  screen.unmount();
  // Opening a new item as well shows that sending from the draft has cleared both ways of finding
  // the photos.
  await openScreen('SellListing', { presentation: 'MOTORS' }, answers);
  expect(shows('You have an unsaved item')).toBe(false);
});

it('sends a photo that an earlier run of the app has left for an item on sale', async () => {
  const { answers, server, change } = sellingServer(savedListing());
  await openScreen('SellListing', { listingId: 'l1' }, answers);
  await press('Choose a photo');
  screen.unmount();
  // The steps of a listing that is on sale are closed unless it is edited.
  change({ state: 'ACTIVE' });
  await openScreen('SellListing', { listingId: 'l1' }, answers);
  // Going on with a kept change opens the steps although the item is on sale. "Next" four times
  // leads from step 1 to step 5, where the button saves instead of submitting.
  for (const name of ['Go on with it', 'Next', 'Next', 'Next', 'Next', 'Save changes']) await press(name);
  // The saved listing had one photo, and the one left on the phone makes 2.
  expect([server.listing?.photos?.length, shows('Changes saved.'), shows(/^Step/)]).toEqual([2, true, false]);
});

it.each([
  ['a new price', '70000'],
  ['nothing else', ''],
])('leads to the photos when the phone has lost them, with %s to go on with', async (_, price) => {
  const { answers } = sellingServer(savedListing());
  await openScreen('SellListing', { listingId: 'l1' }, answers);
  for (const name of ['Choose a photo', 'Next', 'Next', 'Next']) await press(name);
  // An empty string counts as no price, so in the second case the photo is the only change.
  if (price) fireEvent.changeText(screen.getByLabelText('Price (UGX)'), price);
  await settle();
  screen.unmount();
  // Only the next read of a file fails, so the photo chosen further down can be read again.
  jest.mocked(readFileRange).mockRejectedValueOnce(new Error('There is no such file.'));
  await openScreen('SellListing', { listingId: 'l1' }, answers);
  // With a new price there is still something to go on with, so the seller is asked. When the lost
  // photo was all, there is no question, and the page opens straight at the photos.
  if (price) await press('Go on with it');
  const notice = 'Unsent photos are no longer on this phone. Add what is missing.';
  expect([shows('Step 1 of 5'), shows(notice)]).toEqual([true, true]);
  await press('Choose a photo');
  expect(shows(notice)).toBe(false);
});

it('begins with the photos that the phone has lost where the draft is to be finished', async () => {
  const { answers } = sellingServer(savedListing());
  await openScreen('SellListing', { listingId: 'l1' }, answers);
  await press('Choose a photo');
  screen.unmount();
  jest.mocked(readFileRange).mockRejectedValueOnce(new Error('There is no such file.'));
  // A complete draft that is to be finished would open at step 5. The lost photo takes precedence
  // and leads to step 1.
  await openScreen('SellListing', { listingId: 'l1', finishAt: 1 }, answers);
  expect([shows('Step 1 of 5'), shows(/^Unsent photos are no longer on this phone/)]).toEqual([true, true]);
});
