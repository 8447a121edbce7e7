/*
 * Checks how a seller begins a listing and finds it again. The first tests follow the request that
 * creates a draft: it carries a key, and the same key goes out again while the outcome is unknown,
 * but a new one once the server has refused or failed. Others leave the page at awkward moments
 * and come back through the navigator, to see what is remembered and what is asked anew. The last
 * one pages through the seller's list and opens a listing from it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type Answers, lateAnswer, openScreen, press, pressBack, refusal, settle } from '../../testing/openScreen';

const CREATE = 'POST /consumer/assets/selling/listings';
const LIST = 'GET /consumer/assets/selling/listings';

it('begins one draft, though the first answer was lost', async () => {
  const answers: Answers = { [CREATE]: lateAnswer };
  const { calls, container } = await openScreen('AssetSell', { vertical: 'MOTORS' }, answers);
  await press('Van');
  await press('I am selling for someone');
  // Spaces alone do not count as a name, and those around a real one are cut off before it is
  // sent.
  fireEvent.changeText(screen.getByLabelText('Who gave you permission to sell?'), '   ');
  expect(screen.getByRole('button', { name: 'Start with photos' })).toBeDisabled();
  fireEvent.changeText(screen.getByLabelText('Who gave you permission to sell?'), ' My aunt ');
  await press('Start with photos');

  // The draft may exist: nothing can be changed until that is known.
  expect(screen.getByRole('button', { name: 'Yes, it is mine' })).toBeDisabled();
  expect(screen.queryByRole('button', { name: 'Change vehicle type' })).toBeNull();
  // Leaving is questioned here, and Cancel stays, so the unanswered request can still be repeated.
  await press('Back');
  await press('Cancel');
  answers[CREATE] = { listing_id: 'new-1' };
  await press('Try saving again');
  const [first, second] = calls(CREATE).map(({ body }) => body);
  // The whole body is equal, request_key included. That is how a server can tell a repeat from a
  // wish for a second draft.
  expect(second).toEqual(first);
  expect(first).toEqual({
    vertical: 'MOTORS',
    asset_kind: 'VAN',
    seller_type: 'AUTHORISED_REPRESENTATIVE',
    relationship_to_owner: 'AUTHORISED_REPRESENTATIVE',
    authority_statement: 'My aunt',
    request_key: expect.stringMatching(/^\d+-\w+-\w+$/),
  });
  // The new id is added to the open page's own parameters, so the page goes on as the editor of
  // that draft.
  expect(container.getCurrentRoute()?.params).toEqual({ vertical: 'MOTORS', listingId: 'new-1' });
  await settle();
});

it('lets a refused request be corrected, and sends it as a new one', async () => {
  const answers: Answers = { [CREATE]: refusal(422, 'Name the owner.') };
  const { calls } = await openScreen('AssetSell', { vertical: 'PROPERTY' }, answers);
  await press('House');
  await press('Selling for the owner');
  fireEvent.changeText(screen.getByLabelText('Who authorised you to sell it?'), 'Somebody');
  await press('Start with photos');
  screen.getByText('Name the owner.');
  // After a refusal the answers are open again. Changing to the owner must also drop the name
  // typed before, or the request would contradict itself.
  await press('I own it');
  answers[CREATE] = { listing_id: 'new-2' };
  await press('Start with photos');
  const [first, second] = calls(CREATE).map(({ body }) => body);
  expect(second).toMatchObject({ asset_kind: 'HOUSE', seller_type: 'PRIVATE_OWNER', relationship_to_owner: 'OWNER' });
  expect(second).not.toHaveProperty('authority_statement');
  // A changed request under the old key could be taken for a repeat of the refused one.
  expect(second.request_key).not.toBe(first.request_key);
  await settle();
});

it.each([
  ['MOTORS', 'Van', 'Yes, it is mine', 'Car'],
  ['PROPERTY', 'House', 'I own it', 'Land'],
] as const)('asks anew who owns the next thing (%s)', async (vertical, first, mine, second) => {
  const { container } = await openScreen('AssetSell', { vertical }, {});
  await press(first);
  await press(mine);
  // The seller goes back without starting. The answer about the van must not carry over to the
  // car, so the start button waits for a new one.
  await pressBack();
  act(() => container.navigate('AssetSell', { vertical }));
  await settle();
  await press(second);
  expect(screen.getByRole('button', { name: 'Start with photos' })).toBeDisabled();
});

it('leads whoever left meanwhile to the draft, once', async () => {
  // Set when the request goes out, so the test can let the answer come after the seller has left
  // the page.
  let arrive: (answer: object) => void = () => undefined;
  const { container } = await openScreen(
    'AssetSell',
    { vertical: 'MOTORS' },
    {
      [CREATE]: () => new Promise((resolve) => (arrive = resolve)),
      [`${LIST}/new-4`]: { listing: { listing_id: 'new-4', vertical: 'MOTORS', state: 'ACTIVE', title: 'Van' } },
    },
  );
  const begin = async () => {
    for (const name of ['Van', 'Yes, it is mine', 'Start with photos']) await press(name);
  };
  // Opens the page again and returns its parameters, where a listingId shows that it was led to a
  // draft. The three turns leave time for that to happen.
  const openAgain = async (listingId?: string) => {
    act(() => container.navigate('AssetSell', { vertical: 'MOTORS', listingId }));
    for (let turn = 0; turn < 3; turn++) await settle();
    return container.getCurrentRoute()?.params;
  };
  await begin();
  await pressBack();
  // The draft arrives while the seller is at Home. It must not pull them away; it waits until they
  // come to sell again.
  await act(async () => arrive({ listing_id: 'new-3' }));
  expect(container.getCurrentRoute()?.name).toBe('Home');
  expect(await openAgain()).toEqual({ vertical: 'MOTORS', listingId: 'new-3' });
  await pressBack();
  // The draft was shown once, so the next visit begins a new listing.
  expect(await openAgain()).toEqual({ vertical: 'MOTORS' });

  // The seller finds the next draft among their vehicles, and opens it there.
  await begin();
  await pressBack();
  await act(async () => arrive({ listing_id: 'new-4' }));
  // Opening new-4 by its own id counts as having been led there, so the visit after it starts
  // empty.
  await openAgain('new-4');
  screen.getByText('Refresh saved listing');
  await pressBack();
  expect(await openAgain()).toEqual({ vertical: 'MOTORS' });
  screen.getByText('1. What are you selling?');
});

it('begins another vehicle when Marevo fails on the first for good', async () => {
  // An answer with status 500 has come, unlike a lost one, so the seller may leave the request
  // behind and is not held to the van.
  const answers: Answers = { [CREATE]: refusal(500, 'Out of order.') };
  const { calls, container } = await openScreen('AssetSell', { vertical: 'MOTORS' }, answers);
  for (const name of ['Van', 'Yes, it is mine', 'Start with photos']) await press(name);
  screen.getByText('Out of order.');
  await press('Back');
  await press('Leave');
  act(() => container.navigate('AssetSell', { vertical: 'MOTORS' }));
  await settle();
  for (const name of ['Car', 'Yes, it is mine', 'Start with photos']) await press(name);
  const [first, second] = calls(CREATE).map(({ body }) => body);
  expect(second.asset_kind).toBe('CAR');
  // With the old key, the car could be taken for a repeat of the van.
  expect(second.request_key).not.toBe(first.request_key);
});

it('turns the pages of what is for sale, and leads to each', async () => {
  const listing = { title: 'Vitz', state: 'REJECTED', asking_price: '9000000', currency: 'UGX' };
  const { container } = await openScreen(
    'AssetWorkspace',
    { vertical: 'MOTORS', section: 'selling' },
    {
      // The total of 21 promises a second page, but that page comes back empty. The screen must
      // then say so and offer no further page, whatever the total says.
      [LIST]: ({ query }: { query: string }) => ({
        listings: query.endsWith('offset=0') ? [{ ...listing, listing_id: 'v' }] : [],
        total: 21,
      }),
    },
  );
  screen.getByText('Changes needed · UGX 9,000,000');
  await press('More vehicles');
  screen.getByText('No vehicles on this page');
  expect(screen.queryByRole('button', { name: 'More vehicles' })).toBeNull();
  await press('Previous');
  await press('Continue listing: Vitz');
  // The id comes from the row that was pressed, and the vertical from the list it stood in.
  expect(container.getCurrentRoute()?.params).toEqual({ vertical: 'MOTORS', listingId: 'v' });
  await settle();
});
