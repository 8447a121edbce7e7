/*
 * Tests the search bar and its photo sheet through the Home screen, with the server's answers and
 * the phone's photo replaced by test values. The photo tests go from picker to lookup to the words
 * or message on the sheet, and check which calls were made. The last tests open single search
 * fields, to check the keyboard and when an earlier search is selected for replacement. `answers`
 * objects are read at the time of a call, so a test can change an answer between two lookups.
 */
import { answers as phone, pickPhoto } from '@marevo/device/testing';
import { SearchField, setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { SearchRow } from '../../search/SearchRow';
import { type Answers, openPart, openScreen, press, refusal, settle } from '../../testing/openScreen';
import { MarevoShoppingSearch } from './MarevoShoppingSearch';

/**
 * Serves both as the key of a prepared answer and as the name under which the calls made are
 * counted.
 */
const LOOKUP = 'POST /consumer/assistant/visual-search';
/**
 * Takes any value, in the shape that usePhotoLookup reads: description.query.
 */
const named = (query: unknown) => ({ description: { query } });

/** Opens Home, which holds the search bar. */
async function openBar(answers: Answers = {}) {
  const opened = await openScreen('Home', undefined, answers);
  await screen.findByTestId('home-search');
  return opened;
}

/**
 * Waits after the press, because picking and looking up are both asynchronous and the sheet
 * changes only after them.
 */
async function choosePhoto() {
  await press('Choose a photo');
  await settle();
}

const field = () => screen.getByTestId('home-search');

// The second text ends in two emoji of two UTF-16 units each: 99 + 4 = 103 units once trimmed. The
// expected 99 letters show that a cut drops an emoji whole and leaves no half of one at the end.
it.each([
  ['  rice ', 'rice'],
  [` ${'a'.repeat(99)}😀😀`, 'a'.repeat(99)],
])('searches all marketplaces for "%s"', async (typed, q) => {
  const { container } = await openBar();
  // Blanks must not search by either way: the button is disabled, but the keyboard's submit still
  // reaches the handler, so the route is checked as well.
  fireEvent.changeText(field(), '   ');
  fireEvent(field(), 'submitEditing');
  expect(screen.getByTestId('home-search-submit')).toBeDisabled();
  expect(container.getCurrentRoute()?.name).toBe('Home');

  fireEvent.changeText(field(), typed);
  fireEvent(field(), 'submitEditing');
  await settle();
  expect(container.getCurrentRoute()).toMatchObject({ name: 'Explore', params: { q } });
});

it('finds what a photo shows, or lets the customer change its name', async () => {
  const { container, calls } = await openBar({ [LOOKUP]: named(' red bucket ') });
  // On a phone, the field keeps the focus.
  fireEvent(field(), 'focus');
  await press('Search with a photo');
  await choosePhoto();
  // The hook passes just the image and its type; identify_only is added by the API call.
  expect(calls(LOOKUP)[0]?.body).toEqual({ image_base64: '/9j/AAAA', media_type: 'image/jpeg', identify_only: true });
  screen.getByLabelText('Your shopping photo');
  screen.getByText('Is this what you want? red bucket');

  await press('Change the name');
  expect(field()).toHaveDisplayValue('red bucket');
  // Words taken over for editing are not an earlier search. If the focus selected them, the first
  // key typed would wipe out the name that the customer wants to correct.
  expect(field().props.selection).toBeUndefined();
  fireEvent(field(), 'focus');
  expect(field().props.selection).toBeUndefined();
  expect(container.getCurrentRoute()?.name).toBe('Home');

  // Opening the sheet again mounts it anew, so the earlier answer must be gone.
  await press('Search with a photo');
  expect(screen.queryByText(/Is this what you want/)).toBeNull();
  await choosePhoto();
  await press('Find this item');
  expect(container.getCurrentRoute()).toMatchObject({ name: 'Explore', params: { q: 'red bucket' } });
});

// "No words" is a successful answer whose query is blank after trimming. Both refusals mention a
// photo, but only 422 lies within 400 to 499; the 500 therefore gets the general message, which
// doesn't blame the photo.
it.each([
  ['no words', named('  '), 'I could not recognise the item. Try a clear photo or type its name.'],
  [
    'a refusal that speaks of the photo',
    () => refusal(422, 'No item in this photo'),
    'I could not use that photo. Try a clear photo or type its name.',
  ],
  [
    'another failure',
    () => refusal(500, 'No photo service'),
    'Photo search could not finish. Try again or type the item name.',
  ],
])('says what went wrong after %s, and takes another photo', async (_, answer, message) => {
  // Kept in a variable so that the answer can be replaced below, while the same sheet stays open.
  const answers: Answers = { [LOOKUP]: answer };
  await openBar(answers);
  await press('Search with a photo');
  await choosePhoto();
  screen.getByText(message);
  answers[LOOKUP] = named('soap');
  await choosePhoto();
  screen.getByText('Is this what you want? soap');
  expect(screen.queryByText(message)).toBeNull();
});

it('sends no photo that is too large or of an unknown type, and none when the user cancels', async () => {
  const { calls } = await openBar({ [LOOKUP]: named('soap') });
  await press('Search with a photo');
  // One character over the limit of 7,000,000; a length of exactly 7,000,000 would still pass.
  phone.photo = { base64: 'x'.repeat(7_000_001), mimeType: 'image/png' };
  await choosePhoto();
  screen.getByText('That photo is too large. Try a smaller photo.');
  phone.photo = { base64: 'AAAA', mimeType: 'image/heic' };
  await choosePhoto();
  screen.getByText('Try a JPEG, PNG, WebP or GIF photo.');
  phone.cameraRefusal = { of: 'camera', isFinal: false };
  await press('Take a photo');
  screen.getByText('Allow access to your camera or photos, or type the item name.');
  // Null stands for a cancelled pick. The lookup state is emptied before the picker opens, so the
  // refusal message from the step before must disappear too.
  phone.photo = null;
  await choosePhoto();
  expect(screen.queryByRole('alert')).toBeNull();
  expect(calls(LOOKUP)).toEqual([]);
});

it('looks up a new photo at once when an earlier answer still hangs, and drops that answer', async () => {
  // Holds the resolver of the first lookup, so that the test decides when that answer arrives. The
  // empty function only satisfies the type until the call is made.
  let answerFirst: (answer: unknown) => void = () => undefined;
  const answers: Answers = {
    [LOOKUP]: () =>
      new Promise((resolve) => {
        answerFirst = resolve;
      }),
  };
  await openBar(answers);
  await press('Search with a photo');
  await choosePhoto();
  screen.getByText('Looking at your photo…');
  expect(screen.getByRole('button', { name: 'Choose a photo' })).toBeDisabled();
  // Closing unmounts the first sheet while its lookup waits. The next sheet has a busy state of
  // its own, so its buttons work at once.
  await press('Close');

  await press('Search with a photo');
  answers[LOOKUP] = named('soap');
  await choosePhoto();
  screen.getByText('Is this what you want? soap');
  // The late answer finds its sheet unmounted and is dropped; "soap" must remain.
  answerFirst(named('late'));
  await settle();
  screen.getByText('Is this what you want? soap');
});

it('opens offline, but takes no photo', async () => {
  await openBar();
  act(() => setOnline(false));
  await press('Search with a photo');
  screen.getByText('Connect to the internet to search with a photo.');
  await choosePhoto();
  expect(pickPhoto).not.toHaveBeenCalled();
  // The network state is shared between tests, so it is put back for those that follow.
  act(() => setOnline(true));
});

it('takes the keyboard away from what the search button finds', async () => {
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  const search = jest.fn();
  await openPart(<SearchRow label="Search" value="rice" onChangeText={jest.fn()} onSubmit={search} />, {});
  await press('Search');
  expect([dismiss.mock.calls.length, search.mock.calls.length]).toEqual([1, 1]);
});

/**
 * Keeps the typed text in state, as a real parent would, since both fields are controlled.
 */
function Box({ of: Field }: { of: typeof SearchRow | typeof SearchField }) {
  const [text, setText] = useState('');
  return <Field label="Search" testID="box" value={text} onChangeText={setText} onSubmit={jest.fn()} />;
}

it('keeps half a search when its box is tapped again, and lets the next search take the place of the last one', async () => {
  // Imitates leaving the field and tapping it again, then returns what the focus selected;
  // undefined means no selection was set.
  const selectedAtTap = (id: string) => {
    fireEvent(screen.getByTestId(id), 'blur');
    fireEvent(screen.getByTestId(id), 'focus');
    return screen.getByTestId(id).props.selection;
  };
  // Covers the whole word: "brown" and "sugar" both have five letters.
  const all = { start: 0, end: 5 };
  await openPart(<Box of={SearchRow} />, {});
  fireEvent.changeText(screen.getByTestId('box'), 'brown');
  expect(selectedAtTap('box')).toBeUndefined();
  await press('Search');
  expect(selectedAtTap('box')).toEqual(all);
  // Typing after a search makes the text unfinished again, so nothing is selected until the next
  // submit.
  fireEvent.changeText(screen.getByTestId('box'), 'sugar');
  expect(selectedAtTap('box')).toBeUndefined();
  fireEvent(screen.getByTestId('box'), 'submitEditing');
  expect(selectedAtTap('box')).toEqual(all);

  await openPart(<MarevoShoppingSearch onSearch={jest.fn()} />, {});
  fireEvent.changeText(field(), 'brown');
  expect(selectedAtTap('home-search')).toBeUndefined();
  fireEvent(field(), 'submitEditing');
  expect(selectedAtTap('home-search')).toEqual(all);

  // Without a button beside it, a field searches by itself while people type.
  await openPart(<Box of={SearchField} />, {});
  fireEvent.changeText(screen.getByTestId('box'), 'sugar');
  expect(selectedAtTap('box')).toEqual(all);
});
