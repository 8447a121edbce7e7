/*
 * Drives the sell form by its labels and buttons against a test server, then checks three things:
 * what the listing there has become, which calls went out, and what the seller reads.
 * `sellingServer` gives the server's state, its `work` and the table of `answers`; a test changes
 * an entry of that table to refuse, hold or lose an answer before it taps. `openDraft` brings a
 * saved draft to its last step, `fillNewPart` a new part. Tests that try again after a lost answer
 * call `setOnline(true)` first.
 */
import { pickPhoto } from '@marevo/device';
import { answers as phone } from '@marevo/device/testing';
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { accountKey } from '../../api/clientSession';
import type { PersonalListing } from '../../records/selling/PersonalListing';
import { pickImage } from '../../shared/pickers';
import { Folding } from '../../testing/Folding';
import { noAnswer, openPart, openScreen, press, refusal, type SentCall, settle } from '../../testing/openScreen';
import { SellListingForm } from '../form/SellListingForm';
import { LISTING, savedListing, sellingServer } from '../testing/sellingServer';

// The last tests run on fake timers; without this the tests after them would inherit that clock.
afterEach(() => jest.useRealTimers());

/**
 * A string has to match a whole text. So a message that may have the words about kept changes
 * behind it is looked for with a pattern, and a plain string also proves that nothing was added.
 */
const shows = (text: string | RegExp) => screen.queryByText(text) !== null;
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const addPhoto = () => press('Choose a photo');

/** Does the work, but its answer is lost. */
const lost = (work: (sent: SentCall) => unknown) => (sent: SentCall) => {
  // The order matters: the server has already changed when the app sees its call fail, so sending
  // blindly again would do the work twice.
  work(sent);
  return noAnswer();
};

/**
 * Ends at the last step with nothing sent, so that the caller decides what the server answers to
 * the first tap.
 */
async function fillNewPart() {
  await screen.findByText('0 of 8 photos · At least 1 needed to publish');
  await addPhoto();
  await press('Next');
  await press('Brakes');
  type('Name of the part', 'Brake pads');
  await settle();
  await press('Next');
  await press('Used');
  await press('Next');
  // The comma is left out of what is sent: the create call carries 50000.
  type('Price (UGX)', '50,000');
  await press('Next');
  await press('Ntinda');
}

it('makes one draft of a new part, also after a lost answer, and brings it up to the form', async () => {
  const { server, work, answers } = sellingServer();
  const create = 'POST /consumer/selling/listings';
  answers[create] = lost(work.create);
  const { calls } = await openScreen('SellListing', { presentation: 'MOTORS' }, answers);
  await fillNewPart();
  const ask = screen.getByRole('button', { name: 'Ask Marevo to check' });
  // The second tap comes before the first save has had time to end, and must not start another
  // one: one create call is expected below.
  fireEvent.press(ask);
  fireEvent.press(ask);
  await settle();
  expect(shows(/Unsaved changes and photos are kept on this screen/)).toBe(true);
  expect(calls(create)).toHaveLength(1);

  // From here the server answers again. It has had the draft since the lost answer, so this try
  // has to find that one.
  answers[create] = work.create;
  act(() => setOnline(true));
  await press('Back: step 4');
  // Changed after the draft was made with 50000. The recovered draft still has the old price, so
  // `savedAnswers` must send a change after the create call.
  type('Price (UGX)', '60000');
  await press('Next');
  await press('Ask Marevo to check');
  const [first, second] = calls(create);
  expect(first?.body).toMatchObject({ title: 'Brake pads', description: 'Used part: Brake pads.', price: '50000' });
  // The same request id in both calls is what lets the server give back the first draft and not
  // make a second.
  expect(second?.body.clientRequestId).toBe(first?.body.clientRequestId);
  // `toMatchObject` also compares the length of an array, so `[{}]` means exactly one photo,
  // whatever its fields.
  expect(server.listing).toMatchObject({ price: '60000', photos: [{}] });
  expect(calls(`POST ${LISTING}/assisted-review`)).toHaveLength(1);
  expect(shows(/^Draft saved. Marevo Support will check.*, then "Put approved item on sale"\.$/)).toBe(true);
  expect([shows('Sent to Marevo'), shows(/^Step/)]).toEqual([true, false]);
});

it('puts nothing above the button under the finger while a new item goes to its first check, or is refused one', async () => {
  const { answers } = sellingServer();
  // Does nothing until the review call arrives and puts the function here that ends its waiting.
  let answer = (_: unknown) => {};
  answers[`POST ${LISTING}/assisted-review`] = () => new Promise((done) => (answer = done));
  await openScreen('SellListing', { presentation: 'MOTORS' }, answers);
  await fillNewPart();
  await press('Ask Marevo to check');
  // Either text would show that the page has changed to that of an existing draft, which would
  // push the button away from the finger.
  const isMoved = () => shows('Put approved item on sale') || shows(/^Once Marevo has agreed/);
  expect([shows('Not published'), isMoved()]).toEqual([true, false]);
  await act(async () => answer(refusal(409, 'Try again later.')));
  await settle();
  expect([shows(/^Try again later\./), isMoved()]).toEqual([true, false]);
  await press('Back: step 4');
  await press('Next');
  // The draft has existed since the first tap, but the page may only show it once the seller has
  // left this step and come back.
  expect(isMoved()).toBe(true);
});

it('speaks of a photo that can’t be opened, and of nothing that was sent', async () => {
  await openScreen('SellListing', { presentation: 'MOTORS' }, sellingServer().answers);
  await screen.findByText('0 of 8 photos · At least 1 needed to publish');
  // Fails for one pick only. The seller must read the form's own words, not those of the error,
  // and nothing about a kept draft, as no save was tried.
  jest.mocked(pickPhoto).mockRejectedValueOnce(Object.assign(new Error('Decoding failed'), { code: 'ERR_IMAGE' }));
  await addPhoto();
  expect(shows('This photo could not be opened. Try another one.')).toBe(true);
});

/** Opens a draft at its last step. */
async function openDraft(listing: PersonalListing, { assisted = true, photos = 0, price = '' } = {}) {
  // Photos are added at the first step and the price is typed at the fourth; four taps on Next
  // lead to step 5. An empty `price` leaves the field alone.
  const selling = sellingServer(listing);
  const opened = await openScreen('SellListing', { listingId: 'l1' }, selling.answers, { assisted });
  for (let count = 0; count < photos; count++) await addPhoto();
  for (let step = 1; step < 5; step++) {
    if (step === 4 && price) type('Price (UGX)', price);
    await press('Next');
  }
  return { ...selling, ...opened };
}

it('leads a seller who has refused the location to the list, and speaks of no draft', async () => {
  await openDraft(savedListing());
  phone.locationAllowed = false;
  await press('Find a pickup point near me');
  // The whole text has to match, which shows that a failed search for a place, not being a save,
  // gets no words about a draft.
  expect(shows('Could not find your location. Choose a pickup point from the list.')).toBe(true);
});

it('sends each photo once, whatever becomes of the answers', async () => {
  const { server, work, answers, calls } = await openDraft(savedListing(), { photos: 3 });
  const upload = `POST ${LISTING}/photos`;
  const read = answers[`GET ${LISTING}`];
  answers[upload] = (sent: SentCall) => {
    // The call being answered is already counted, so 2 stands for the second photo. Reading the
    // listing fails from then on, too, and `step` can't find out that the photo arrived.
    if (calls(upload).length !== 2) return work.addPhoto();
    // The second photo arrives, and then the connection is gone.
    answers[`GET ${LISTING}`] = noAnswer;
    return lost(work.addPhoto)(sent);
  };
  await press('Save for later');
  // One photo was there before and two have arrived. The third was not tried, as the loop ends at
  // the first failure.
  expect([server.listing?.photos?.length, shows(/kept on this screen/)]).toEqual([3, true]);
  answers[`GET ${LISTING}`] = read;
  act(() => setOnline(true));
  await press('Save for later');
  // The next save reads the listing first and finds an id that was not known when photo 2 was
  // sent. So photo 2 is dropped from the form unsent, and only photo 3 makes a call: 3 calls, 1 +
  // 3 = 4 photos.
  expect([server.listing?.photos?.length, calls(upload).length, shows('Changes saved.')]).toEqual([4, 3, true]);
});

it('keeps a photo that has not arrived, whatever else the listing gets', async () => {
  const { change, server, work, answers, calls } = await openDraft(savedListing(), { photos: 1 });
  const upload = `POST ${LISTING}/photos`;
  const photo = (photo_id: string) => ({ photo_id, url: `/${photo_id}.jpg` });
  answers[upload] = () => {
    // The listing gets somebody else's photo just as this one is refused. Were the ids known
    // before the refused try kept, the next save would take that photo for the seller's and drop
    // theirs.
    change({ photos: [photo('p1'), photo('by the customer')] });
    return refusal(409, 'Try another photo.');
  };
  await press('Save for later');
  expect(shows(/^Try another photo\./)).toBe(true);
  // The photo arrives, but its answer is lost, and the seller takes another one.
  const read = answers[`GET ${LISTING}`];
  answers[upload] = (sent: SentCall) => {
    answers[`GET ${LISTING}`] = noAnswer;
    return lost(work.addPhoto)(sent);
  };
  await press('Save for later');
  answers[`GET ${LISTING}`] = read;
  act(() => setOnline(true));
  for (let step = 4; step > 0; step--) await press(`Back: step ${step}`);
  // The listing on screen has two photos, so the third is the one whose answer was lost. Its
  // replacement must not inherit what was known for it, or the photo that did arrive would count
  // as the new one.
  await press('Remove: photo 3');
  await addPhoto();
  for (let step = 1; step < 5; step++) await press('Next');
  answers[upload] = noAnswer;
  await press('Save for later');
  act(() => setOnline(true));
  answers[upload] = work.addPhoto;
  await press('Save for later');
  // The calls are one refused, one lost, one without an answer and one that worked. The photos are
  // the two of the listing, the one that arrived unseen and the replacement.
  expect([server.listing?.photos?.length, calls(upload).length, shows('Changes saved.')]).toEqual([4, 4, true]);
});

it('takes a change as saved that arrived although its answer was lost', async () => {
  const { work, answers, calls } = await openDraft(savedListing(), { price: '70000' });
  answers[`PATCH ${LISTING}`] = lost(work.change);
  await press('Save for later');
  // `change` reads the listing after the failure and finds the price there already, so it sends
  // nothing more.
  expect([calls(`PATCH ${LISTING}`).length, shows('Changes saved.')]).toEqual([1, true]);
});

it('tells what somebody else has changed, and saves on that after another tap', async () => {
  const { server, change, calls } = await openDraft(savedListing(), { price: '70000' });
  // Raises the listing's version from 4 to 5 behind the form, which still sends 4.
  change({ title: 'Front brake pads' });
  await press('Save for later');
  expect(shows(/^Changed meanwhile: name\. Check and save again\./)).toBe(true);
  expect(server.listing?.price).toBe('50000.00');
  await press('Save for later');
  // The refused try makes the newer listing the form's base, so the second tap sends version 5.
  // Without that, each further tap would be refused like the first.
  expect(calls(`PATCH ${LISTING}`).map(({ body }) => body.expectedVersion)).toEqual([4, 5]);
  expect(server.listing).toMatchObject({ title: 'Front brake pads', price: '70000' });
});

it('is not stopped by a new version that changes nothing a seller decides on', async () => {
  const { server, change } = await openDraft(savedListing(), { price: '70000' });
  // The version is new, but no field with a name for the seller differs, so `change` sends again
  // at once and one tap is enough.
  change({ photos: [] });
  await press('Save for later');
  expect([server.listing?.price, shows('Changes saved.')]).toEqual(['70000', true]);
});

it('lets the customer submit, once, though the answer is lost', async () => {
  const { server, answers, calls } = await openDraft(savedListing(), { assisted: false });
  const submit = `POST ${LISTING}/submit`;
  // Wraps the server's own handler, so the state really changes. `step` then reads the listing,
  // sees that it can't be submitted any more and takes the call as done.
  answers[submit] = lost(answers[submit] as () => unknown);
  await press('Send to Marevo (free)');
  expect([server.listing?.state, calls(submit).length, shows('Item submitted. Check its status.')]).toEqual([
    'PENDING_REVIEW',
    1,
    true,
  ]);
  expect([shows('Marevo is checking'), shows(/^Step/)]).toEqual([true, false]);
});

it.each([
  ['ACTIVE', 'Your item is on sale.'],
  ['PENDING_REVIEW', 'Item submitted. Check its status.'],
] as const)('says what became of an item that was put on sale: %s', async (state, text) => {
  const { answers, change } = await openDraft(savedListing());
  // The same tap may put the item on sale at once or leave it waiting for a check; what the seller
  // reads has to follow the state that comes back.
  answers[`POST ${LISTING}/submit`] = () => change({ state });
  await press('Put approved item on sale');
  expect(shows(text)).toBe(true);
});

it.each([
  ['ACTIVE', true],
  ['DRAFT', false],
] as const)('says before a thing is taken off sale that its boost ends, too: %s', async (state, isSaid) => {
  await openScreen('SellListing', { listingId: 'l1' }, sellingServer(savedListing({ state })).answers);
  // This only opens the question. Nothing is removed until the removal is confirmed, so the
  // warning is read in time.
  await press('Remove item from sale');
  expect(shows(/If it has a boost, that ends, too/)).toBe(isSaid);
});

it('asks before it is left with something unsaved', async () => {
  // Long enough to be refused for its size. A refused photo is not added to the form; the small
  // one below is.
  phone.photo = { base64: 'A'.repeat(7_000_001), mimeType: 'image/jpeg' };
  const { container } = await openScreen('SellListing', undefined, sellingServer().answers);
  phone.photo = { base64: 'A'.repeat(7_000_001), mimeType: 'image/jpeg' };
  await addPhoto();
  expect(shows(/^Choose a smaller photo\./)).toBe(true);
  phone.photo = { base64: '/9j/AAAA', mimeType: 'image/jpeg' };
  await addPhoto();
  await press('Back');
  expect([shows('Leave without saving?'), container.getCurrentRoute()?.name]).toEqual([true, 'SellListing']);
  await press('Cancel');
  expect(shows('Not uploaded')).toBe(true);
  await press('Next');
  // At step 2 this goes back one step and asks nothing, as nothing gets lost. Only going back from
  // step 1 leaves the form.
  fireEvent.press(screen.getByTestId('screen-back'));
  await settle();
  expect([shows('Step 1 of 4'), shows('Leave without saving?')]).toEqual([true, false]);
  await press('Back');
  await press('Leave');
  expect(container.getCurrentRoute()?.name).toBe('Home');
});

it('is shown before it asks, also below another form that was just given up', async () => {
  const { container } = await openScreen('SellListing', undefined, sellingServer().answers);
  const goHome = () => act(async () => container.navigate('Home'));
  await addPhoto();
  act(() => container.navigate('Cart'));
  act(() => container.navigate('SellListing', { presentation: 'MOTORS' }));
  await settle();
  await addPhoto();
  await goHome();
  await press('Leave');
  // Four steps mark the plain form; the one for parts, just given up, has five. The lower form
  // must first be seen with its unsent photo, and asks only when the seller tries to leave again.
  expect([shows('Step 1 of 4'), shows('Not uploaded'), shows('Leave without saving?')]).toEqual([true, true, false]);
  await goHome();
  await press('Leave');
  expect(container.getCurrentRoute()?.name).toBe('Home');
});

/**
 * A style may be a nested list, so it is flattened before its colour is read.
 */
const colourOf = (name: string) => StyleSheet.flatten(screen.getByRole('button', { name }).props.style).backgroundColor;

it('shows the news that a draft was sent in place of its steps, until the agent wants to change something', async () => {
  const { answers } = await openDraft(savedListing());
  await press('Ask Marevo to check');
  expect(colourOf('My items')).not.toBe(colourOf('Remove item from sale'));
  answers[`POST ${LISTING}/remove`] = refusal(409, 'Not now.');
  for (const name of ['Remove item from sale', 'Confirm removal']) await press(name);
  // A refused removal must not take away the news that the draft was sent, nor bring the steps
  // back.
  expect([shows('Not now.'), shows('Sent to Marevo'), shows(/^Step/)]).toEqual([true, true, false]);
  await press('Edit item details');
  expect([shows('Sent to Marevo'), shows('Step 1 of 5')]).toEqual([false, true]);
});

it('asks an agent loudly for the check only until the draft was sent to it', async () => {
  const { answers } = await openDraft(savedListing(), { price: '70000' });
  // The button for putting on sale is the measure of a quiet one: the same colour means that
  // asking is no longer urged.
  const isLoud = () => colourOf('Ask Marevo to check') !== colourOf('Put approved item on sale');
  const places = () =>
    screen
      .getAllByRole('button', { name: /^(Ask Marevo|Put approved)/ })
      .map(({ props }) => props.accessibilityLabel.split(' ')[0]);
  expect(places()).toEqual(['Put', 'Ask']);
  answers[`POST ${LISTING}/assisted-review`] = refusal(409, 'Try again later.');
  await press('Ask Marevo to check');
  expect(isLoud()).toBe(true);
  // This answer has no listing id, so `step` reads the listing to learn how it stands.
  answers[`POST ${LISTING}/assisted-review`] = {};
  await press('Ask Marevo to check');
  await press('Edit item details');
  for (let step = 1; step < 5; step++) await press('Next');
  expect(isLoud()).toBe(false);
  // Only the colour may change after sending. If the buttons also changed places, a habitual tap
  // would hit the wrong one.
  expect(places()).toEqual(['Put', 'Ask']);
});

it('offers what was unsaved when Android ended the app behind the camera, with the photo that was being taken', async () => {
  const { answers } = sellingServer();
  const form = (
    <Folding>
      <SellListingForm partsEntry />
    </Folding>
  );
  await openPart(form, answers);
  await addPhoto();
  await press('Next');
  await press('Brakes');
  type('Name of the part', 'Brake pads');
  await settle();
  // This pick never ends, like a camera still open when the app is closed. That is why the call
  // below is not awaited.
  jest.mocked(pickPhoto).mockReturnValueOnce(new Promise(() => undefined));
  void pickImage({ source: 'camera', keptFor: accountKey('listing part') });
  await settle();
  await press('Fold');

  // The phone hands over the photo once the form is opened again. With the one added before, that
  // makes the 2 photos offered.
  phone.lostPhoto = { base64: '/9j/lost', mimeType: 'image/jpeg' };
  await press('Fold');
  expect(shows('Brake pads · 2 photos')).toBe(true);
  await press('Go on with it');
  expect([shows('Step 2 of 5'), screen.getByLabelText('Name of the part').props.value]).toEqual([true, 'Brake pads']);
  await press('Fold');
  await press('Fold');
  await press('Delete it, start new');
  expect([shows('Step 1 of 5'), shows('Not uploaded')]).toEqual([true, false]);
  await press('Fold');
  await press('Fold');
  // What was deleted must not be offered again at the next opening: the form starts at once.
  expect(shows('Step 1 of 5')).toBe(true);
});

it('says no more that it was submitted once it is on sale', async () => {
  // With `advanceTimers` the fake clock also moves along with real time, so that waiting for the
  // screen doesn't hang.
  jest.useFakeTimers({ advanceTimers: true });
  const { change } = await openDraft(savedListing(), { assisted: false });
  await press('Send to Marevo (free)');
  expect(shows('Item submitted. Check its status.')).toBe(true);
  change({ state: 'ACTIVE' });
  // Long enough for the waiting form to read the listing again without a tap. The message about
  // submitting must then give way to the new state.
  await act(() => jest.advanceTimersByTimeAsync(31_000));
  expect([shows('On sale'), shows('Item submitted. Check its status.')]).toEqual([true, false]);
});

it('is shown as it stands to a seller who closes and opens it', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  const { change, container } = await openDraft(savedListing(), { assisted: false });
  await press('Send to Marevo (free)');
  act(() => container.goBack());
  // Changes while the form is closed, so opening it again must not show the state remembered from
  // before.
  change({ state: 'ACTIVE' });
  await act(() => jest.advanceTimersByTimeAsync(3000));
  act(() => container.navigate('SellListing', { listingId: 'l1' }));
  await settle();
  expect(shows('On sale')).toBe(true);
});
