/*
 * Tests the conversation through its screen, with answers given per request, and the handing over
 * of a photo both through the screens and on its own. The tests change the `answers` object
 * between two steps to let a request fail first and succeed later. The handed photo lives in a
 * module variable, so it passes from one screen to the next, and taking it leaves nothing behind
 * for the following test.
 */
import { answers as phone } from '@marevo/device/testing';
import { fireEvent, screen } from '@testing-library/react-native';
import { type Answers, openPart, openScreen, press, refusal, settle } from '../../testing/openScreen';
import { AiCommerce } from './AiCommerce';
import { handPhoto, takeHandedPhoto } from './handedPhoto';

const TALK = 'POST /consumer/ai/commerce';
const PHOTO = { base64: 'cGhvbmU=', mediaType: 'image/jpeg' };

async function open(answers: Answers) {
  const onOpen = jest.fn();
  return { onOpen, ...(await openPart(<AiCommerce onOpen={onOpen} />, answers, { assisted: false })) };
}

/**
 * Types into the composer and presses Send, as a customer would, so trimming and the check of
 * `canAct` are covered too.
 */
async function say(text: string) {
  fireEvent.changeText(screen.getByTestId('c2c-ai-input'), text);
  await press('Send');
}

it('goes on with one conversation, and keeps the words of a message that failed', async () => {
  const answers: Answers = { [TALK]: refusal(503, 'Busy.') };
  const { calls, onOpen } = await open(answers);
  screen.getByLabelText('Marevo AI');
  await say(' a phone ');
  // The draft is cleared after an answer, not before, so the refused words are still there with
  // their spaces.
  expect(screen.getByTestId('c2c-ai-input').props.value).toBe(' a phone ');
  const seller = { name: 'Kasozi' };
  const used = { model: 'USED', id: 'u1', title: 'Old phone', price: 90000, condition: 'USED', seller };
  answers[TALK] = {
    context_id: 'talk-1',
    reply: 'Here they are.',
    comparison: { new: [{ ...used, model: 'NEW', id: 'n1', title: 'New phone' }], used: [used] },
    actions: [{ label: 'Cheaper ones', say: 'cheaper' }],
  };
  await say(' a phone ');
  screen.getByText('Here they are.');
  screen.getByText('Used - personal seller · UGX 90,000 · used');
  // The same seller is named on the new item but not on the used one, which says "personal
  // seller".
  fireEvent.press(screen.getByText('New - Kasozi · UGX 90,000 · used'));
  expect(onOpen).toHaveBeenCalledWith({ route: 'ProductDetail', params: { productId: 'n1' } });
  await press('Cheaper ones');
  // The first two calls carry no `contextId`: the refused one brought none back. The third repeats
  // "talk-1" from the answer, and sends the action's `say`, not its label.
  expect(calls(TALK).map(({ body }) => body)).toEqual([
    { text: 'a phone', sellerFlow: 'GUIDED' },
    { text: 'a phone', sellerFlow: 'GUIDED' },
    { contextId: 'talk-1', text: 'cheaper', sellerFlow: 'GUIDED' },
  ]);
});

it('sends a photo again that got no answer, and hands the last one to one new listing', async () => {
  const actions = [{ label: 'Start selling', open: '/selling/start' }];
  const answers: Answers = { [`${TALK}/photo`]: refusal(503, 'Busy.') };
  const { calls, onOpen } = await open(answers);
  phone.photo = { base64: PHOTO.base64, mimeType: 'image/jpeg' } as typeof phone.photo;
  await press('Photo');
  await settle();
  answers[`${TALK}/photo`] = { context_id: 'talk-1', reply: 'A phone.', actions };
  await press('Send this photo again');
  expect(screen.queryByText('Send this photo again')).toBeNull();
  // Sending again uses the photo kept in memory, so the same bytes go out twice though it was
  // chosen once.
  expect(calls(`${TALK}/photo`).map(({ body }) => body)).toEqual([{ file: PHOTO.base64 }, { file: PHOTO.base64 }]);
  await press('Start selling');
  expect(onOpen).toHaveBeenCalledWith({ route: 'Sell' });
  // The array takes the photo twice in order: the first call gets it and forgets it, so the second
  // gets nothing.
  expect([takeHandedPhoto(), takeHandedPhoto()]).toEqual([PHOTO, undefined]);
});

it('gives the photo to a new listing, not to one that exists', async () => {
  // The existing listing opens first: if it took the photo, the new listing after it would have
  // nothing to show.
  handPhoto(PHOTO, () => true);
  const listing = { listing_id: 'l1', title: 'Phone', state: 'DRAFT', version: 1 };
  const first = await openScreen('SellListing', { listingId: 'l1' }, { 'GET /consumer/selling/listings/l1': listing });
  expect(screen.queryByText('Not uploaded')).toBeNull();
  screen.unmount();
  const second = await openScreen('SellListing', undefined, {});
  await settle();
  screen.getByText('Not uploaded');
  for (const { queries } of [first, second]) queries.clear();
});

// The photo expires at 1,000 + 300,000 = 301,000. After 299,999 ms the clock reads 300,999, which
// is still before that; after 300,000 ms it reads exactly 301,000, which is too late. The last
// case fails on the session although no time has passed.
it.each([
  ['in time', true, 299_999, PHOTO],
  ['too late', true, 300_000, undefined],
  ['for somebody else', false, 0, undefined],
])('takes a photo %s', (_, isSame, ms, taken) => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(1_000);
  handPhoto(PHOTO, () => isSame);
  now.mockReturnValue(1_000 + ms);
  expect(takeHandedPhoto()).toEqual(taken);
  now.mockRestore();
});
