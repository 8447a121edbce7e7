/*
 * Runs the saved places screen against canned answers, keyed by method and path, and checks both
 * what the user sees and which calls were sent. A test hands its answers to `open`, then swaps
 * entries midway to make the server say something else from the next call on. The phone's position
 * comes from the device package's test answers. Much of this is about saves with an uncertain end:
 * lost answers, refusals, newer versions and pages left too early.
 */
import { answers as phone } from '@marevo/device/testing';
import { MARK_IS_LOOSE } from '@marevo/ui';
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import {
  type Answers,
  noAnswer,
  openScreen,
  press,
  pressBack,
  refusal,
  type SentCall,
  settle,
  tapMap,
} from '../testing/openScreen';
import { keepLastDeliveryChoice, readLastDeliveryChoice } from './lastDeliveryChoice';

const LIST = 'GET /consumer/saved-locations';
const DELIVERY = 'GET /consumer/delivery-location';
const LOOK_UP = 'GET /consumer/mapping/reverse';
const ADD = 'POST /consumer/saved-locations';
const CHANGE = 'PUT /consumer/saved-locations/s1';
const DELIVER = 'PUT /consumer/delivery-location';

/**
 * Coordinates are strings here and numbers in `work`, so both shapes get read; a save sends
 * numbers. Two of the older fields are filled, and there are no delivery instructions.
 */
const home = {
  saved_location_id: 's1',
  version: 1,
  label: 'Home',
  latitude: '0.33',
  longitude: '32.56',
  reverse_geocoded_text: 'Wandegeya',
  building: 'Plot 5',
  landmarks: 'plot 5',
  ward_id: 'w1',
};
const work = { saved_location_id: 's2', version: 1, label: 'Work', latitude: 0.3, longitude: 32.6 };
const wards = [
  { ward_id: 'w1', name: 'Wandegeya' },
  { ward_id: 'w2', name: 'Ntinda' },
];
const area = { label: 'Wandegeya, Kampala', wardId: 'w1' };

const open = async (answers: Answers, by?: { assisted: boolean }) => {
  // The defaults are written into the caller's own object, with the caller's entries last so that
  // they win. Handing on a merged copy instead would cut off tests that assign to `answers` after
  // the screen is open.
  const usual = { 'GET /wards': wards, [DELIVERY]: { active: { saved_location_id: 's1' } }, [LOOK_UP]: { area } };
  const opened = await openScreen('SavedLocations', undefined, Object.assign(answers, { ...usual, ...answers }), by);
  await settle();
  return opened;
};

/**
 * Lets 360 ms pass before settling, because the look-up of a point does not start at once. Steps
 * placed before this call act on a form that has no area from the map yet.
 */
const lookUp = async () => {
  await act(async () => new Promise((resolve) => setTimeout(resolve, 360)));
  await settle();
};
const save = () => screen.getByRole('button', { name: 'Save place' });
const pickArea = async (name: string) => {
  await press('Which area is this?');
  fireEvent.press(screen.getByRole('menuitem', { name }));
};

it('adds a place with the area that the map names, and once only when the answer is lost', async () => {
  const list: object[] = [];
  const { calls } = await open({
    [LIST]: () => list,
    [ADD]: () => {
      // The place enters the list before the answer gets lost, so the app can learn of its success
      // only by reading the list again.
      list.push({ saved_location_id: 's9', label: 'Home', ward_id: 'w1', latitude: '0.313603', longitude: '32.5811' });
      return noAnswer();
    },
  });
  screen.getByText('Add your first place.');
  await press('Add a place');
  expect(save()).toBeDisabled();
  screen.getByText('Use your location, or choose it on the map.');
  await press('Use my location');
  await press('Home');
  // The name and the point are there, but the look-up has not answered, so the area is still
  // missing.
  screen.getByText('Choose your area before saving.');
  await lookUp();
  // Nothing is looked up anew at the same spot.
  await press('Use my location');
  screen.getByText('Wandegeya, Kampala');
  await press('Save place');
  screen.getByText('My places');
  expect(screen.queryByRole('alert')).toBeNull();
  const { latitude, longitude } = phone.position ?? {};
  // Comparing the whole list of bodies also proves that the place was posted just once.
  expect(calls(ADD).map(({ body }) => body)).toEqual([
    {
      label: 'Home',
      latitude,
      longitude,
      wardId: 'w1',
      reverseGeocodedText: 'Wandegeya, Kampala',
      captureMethod: 'GPS',
    },
  ]);
});

it('looks for a place whose answer was lost before it saves it again', async () => {
  // A 502 leaves open whether the place was stored, unlike a plain refusal.
  const answers: Answers = { [LIST]: [], [ADD]: () => refusal(502, 'Lost') };
  const { calls } = await open(answers);
  await press('Add a place');
  await press('Use my location');
  await press('Home');
  await lookUp();
  // With the list failing as well, the app can't settle the question. The second press must
  // therefore not post again, which the single ADD at the end confirms.
  answers[LIST] = () => refusal(503, 'Busy');
  await press('Save place');
  screen.getByText(/may have gone through/);
  await press('Save place');
  screen.getByText(/may have gone through/);
  // Same name, area and position as the form, so the third press takes it for the place that was
  // sent and closes the form.
  answers[LIST] = [{ saved_location_id: 's9', label: 'Home', ward_id: 'w1', ...phone.position }];
  await press('Save place');
  screen.getByText('My places');
  expect(calls(ADD)).toHaveLength(1);
});

it('changes the place that arrived without an answer, and adds no corrected one beside it', async () => {
  const answers: Answers = { [LIST]: [], [CHANGE]: {} };
  answers[ADD] = () => {
    // The list breaks only once the place is posted, so the screen opens normally and the doubt
    // begins with the save.
    answers[LIST] = () => refusal(503, 'Busy');
    return refusal(504, 'Too late');
  };
  const { calls } = await open(answers);
  await press('Add a place');
  await press('Use my location');
  await press('Home');
  await lookUp();
  await press('Save place');
  fireEvent.changeText(screen.getByLabelText('Help us find you (optional)'), 'Green gate');
  // The place did arrive, but without the note typed since. Saving must then change s1; a second
  // POST would leave two homes.
  answers[LIST] = [{ saved_location_id: 's1', version: 1, label: 'Home', ward_id: 'w1', ...phone.position }];
  await press('Save place');
  expect(calls(ADD)).toHaveLength(1);
  expect(calls(CHANGE).map(({ body }) => body.deliveryInstructions)).toEqual(['Green gate']);
});

it('shows what was said of the old house once a place gets another point', async () => {
  await open({ [LIST]: [home] });
  await press('More');
  await press('Change place');
  // The older details stay folded until the point changes, although `home` has two of them.
  expect(screen.queryByLabelText('House or building')).toBeNull();
  await press('Use my location');
  expect(screen.getByLabelText('House or building')).toHaveProp('value', 'Plot 5');
  // The section opens by itself only once, so hiding it lasts even though the place still counts
  // as moved.
  await press('Hide other details');
  expect(screen.queryByLabelText('House or building')).toBeNull();
});

it.each([
  ['keeps the way there where its user says so', 'Yes', 'Blue gate'],
  ['goes without it where that leads to another house', 'No, remove it', ''],
])('a place that moves %s', async (_, answer, deliveryInstructions) => {
  // The instructions were written for the old point, so moving the place raises the question and
  // blocks saving until it is answered.
  const { calls } = await open({ [LIST]: [{ ...home, delivery_instructions: 'Blue gate' }], [CHANGE]: {} });
  await press('More');
  await press('Change place');
  await press('Use my location');
  await lookUp();
  screen.getByText('“Blue gate”: does this still lead there?');
  screen.getByText('Say if the way there is still right.');
  expect(save()).toBeDisabled();
  await press(answer);
  await press('Save place');
  // A removed note is sent as an empty string, not left out. Matching a list of one also checks
  // that there was a single PUT.
  expect(calls(CHANGE)).toMatchObject([{ body: { deliveryInstructions } }]);
});

it("closes the map by the phone's way back, and keeps what was typed beside it", async () => {
  await open({ [LIST]: [] });
  await press('Add a place');
  fireEvent.changeText(screen.getByLabelText('Help us find you (optional)'), 'Blue gate');
  await press('Choose on map');
  screen.getByText('Where is the place?');
  // The way back must close just the map. Were the page left instead, the field looked up below
  // would be gone.
  await pressBack();
  expect(screen.queryByText('Where is the place?')).toBeNull();
  expect(screen.getByLabelText('Help us find you (optional)')).toHaveProp('value', 'Blue gate');
});

it('saves no place while another one is marked on the map', async () => {
  await open({ [LIST]: [home] });
  await press('More');
  await press('Change place');
  await press('Choose on map');
  // An open map alone blocks nothing, as the old point still holds. Only the tap sets a mark that
  // the user has not taken.
  expect(save()).toBeEnabled();
  tapMap('location-use-map', 200);
  expect(save()).toBeDisabled();
  screen.getByText(MARK_IS_LOOSE);
  await press('Use this place');
  expect(screen.queryByText(MARK_IS_LOOSE)).toBeNull();
});

it('begins with a free name, keeps an area chosen by hand, and asks for a name of one’s own', async () => {
  // "Home" is in use, so the new form begins with "Work", the next free name.
  await open({ [LIST]: [home] });
  await press('Add a place');
  expect(screen.getByRole('button', { name: 'Work' })).toBeSelected();
  await press('Use my location');
  await press('Work');
  // Chosen before the look-up ends, so the map's answer, 'w1', arrives while 'w2' is set. It must
  // lead to a warning and not replace the user's choice.
  await pickArea('Ntinda');
  await lookUp();
  screen.getByText('Ntinda');
  screen.getByText('The map says Wandegeya. Check the mark and the area.');
  expect(save()).toBeEnabled();
  // Switching to "Other" empties the name, which blocks saving until one is typed.
  await press('Other');
  expect(save()).toBeDisabled();
  fireEvent.changeText(screen.getByLabelText('Name this place'), 'Mother');
  expect(save()).toBeEnabled();
});

it.each([
  ['asks an agent what the place is called where they stand', true],
  ['takes it for "Home" where customers stand with their own phone', false],
])('%s', async (_, assisted) => {
  await open({ [LIST]: [] }, { assisted });
  await press('Add a place');
  await press('Use my location');
  await lookUp();
  // `Number` turns the flag into the expected count: for an agent, one request for a name and no
  // chosen "Home"; for a customer, the reverse.
  expect(screen.queryAllByText('Choose a name before saving.')).toHaveLength(Number(assisted));
  expect(screen.queryAllByRole('button', { name: 'Home', selected: true })).toHaveLength(Number(!assisted));
});

it('leaves the name to its user where "Home" and "Work" are taken', async () => {
  await open({ [LIST]: [home, work] });
  await press('Add a place');
  await press('Use my location');
  await lookUp();
  // No name is suggested here, and that is not the same as "Other": the text field stays away
  // until its chip is pressed.
  expect(screen.queryByLabelText('Name this place')).toBeNull();
  screen.getByText('Choose a name before saving.');
  expect(save()).toBeDisabled();
  await press('School');
  expect(screen.queryByText('Choose a name before saving.')).toBeNull();
  expect(save()).toBeEnabled();
});

it('keeps what was typed when somebody else was faster, and saves it over the new version', async () => {
  const answers: Answers = { [LIST]: [home], [CHANGE]: refusal(409, 'Changed meanwhile.') };
  const { calls } = await open(answers);
  screen.getByText('Plot 5');
  await press('More');
  await press('Change place');
  await press('School');
  // Set before the save, so the list read after the 409 already holds version 2. The next save can
  // then expect the right version.
  answers[LIST] = [{ ...home, version: 2 }];
  await press('Save place');
  screen.getByText('Changed meanwhile.');
  // The new version remounts the name chips, so the choice has to survive in the form and not in
  // the chips' own state.
  expect(screen.getByRole('button', { name: 'School' })).toBeSelected();
  answers[CHANGE] = {};
  await press('Save place');
  screen.getByText('My places');
  expect(calls(CHANGE).map(({ body }) => body.expectedVersion)).toEqual([1, 2]);
  // The body carries the full set of fields, with '' for those that `home` lacks, and the
  // coordinates as numbers although the list gave strings.
  expect(calls(CHANGE)[1]?.body).toEqual({
    label: 'School',
    latitude: 0.33,
    longitude: 32.56,
    building: 'Plot 5',
    unit: '',
    entrance: '',
    landmarks: 'plot 5',
    deliveryInstructions: '',
    wardId: 'w1',
    reverseGeocodedText: expect.stringContaining('Wandegeya'),
    expectedVersion: 2,
  });
});

it('lays only what was typed over a place that somebody else has moved and renamed meanwhile', async () => {
  const answers: Answers = { [LIST]: [home], [CHANGE]: refusal(409, 'Changed meanwhile.') };
  const { calls } = await open(answers);
  await press('More');
  await press('Change place');
  // The note is the user's only change, so every other field may follow the other person's
  // version.
  fireEvent.changeText(screen.getByLabelText('Help us find you (optional)'), 'Green gate');
  const moved = { latitude: 0.3476, longitude: 32.6126, building: 'Plot 9' };
  answers[LIST] = [{ ...home, ...moved, version: 2, label: 'Mother', ward_id: 'w2' }];
  await press('Save place');
  // 'Mother' is none of the usual names. The field appears because the chips start again with the
  // new version and find a name of its own.
  expect(screen.getByLabelText('Name this place')).toHaveProp('value', 'Mother');
  answers[CHANGE] = {};
  await press('Save place');
  const typed = { deliveryInstructions: 'Green gate' };
  // Point, building, name and area come from version 2; the note comes from the user.
  expect(calls(CHANGE)[1]?.body).toMatchObject({ ...moved, ...typed, label: 'Mother', wardId: 'w2' });
});

it('wants the next order at the door only once the server has taken the place', async () => {
  const last = async () => (await readLastDeliveryChoice('customer-1'))?.mode;
  const answers: Answers = { [LIST]: [home, work], [DELIVER]: refusal(409, 'Not now.') };
  await open(answers);
  // Stored beforehand so that the refused attempt has something to spoil: the choice must still be
  // 'MERCHANT' after the 409 and turn to 'DOOR' only after the accepted one.
  await keepLastDeliveryChoice('customer-1', { mode: 'MERCHANT' });
  await press('Deliver here');
  expect(await last()).toBe('MERCHANT');
  answers[DELIVER] = { active: { saved_location_id: 's2' } };
  await press('Deliver here');
  expect(await last()).toBe('DOOR');
});

it('keeps a new place that is refused after its page was left, and goes on with it', async () => {
  let answer = (_: unknown) => undefined as unknown;
  // The POST stays pending until the test calls `answer`, which allows the page to be left in the
  // middle of a save.
  const answers: Answers = { [LIST]: [home], [ADD]: () => new Promise((resolve) => (answer = resolve)) };
  const { calls, container } = await open(answers);
  const comeBack = async () => {
    act(() => container.navigate('Home'));
    act(() => container.navigate('SavedLocations'));
    await settle();
  };
  await press('Add a place');
  fireEvent.changeText(screen.getByLabelText('Help us find you (optional)'), 'Never sent');
  await comeBack();
  // A draft that was never sent is kept silently; only a place that was being saved or was refused
  // is announced.
  expect(screen.queryByRole('alert')).toBeNull();
  await press('Add a place');
  fireEvent.changeText(screen.getByLabelText('Help us find you (optional)'), 'Blue gate');
  await press('Use my location');
  await press('Work');
  await lookUp();
  await press('Save place');
  await comeBack();
  // The save runs on outside the page, so coming back finds it still under way.
  expect(screen.getByRole('button', { name: 'Add a place' })).toBeBusy();
  await act(async () => void answer(refusal(422, 'Another area, please.')));
  await settle();
  await comeBack();
  // The refusal outlives another departure because its reason stays with the form. The point is
  // kept too, or the save further down would be blocked.
  screen.getByText('Work may not be saved yet');
  screen.getByText('Another area, please.');
  await press('Go on with Work');
  expect(screen.getByLabelText('Help us find you (optional)')).toHaveProp('value', 'Blue gate');
  answers[ADD] = work;
  await press('Save place');
  screen.getByText('My places');
  expect(screen.queryByRole('alert')).toBeNull();
  // A 422 is a definite no, so posting again is right here, in contrast to a lost answer.
  expect(calls(ADD)).toHaveLength(2);
});

it('goes on with a new place that was half typed when its page was left, but not where its agent stood', async () => {
  const { container } = await open({ [LIST]: [] });
  const leaveAndAdd = async () => {
    act(() => container.navigate('Home'));
    act(() => container.navigate('SavedLocations'));
    await settle();
    await press('Add a place');
    return screen.getByLabelText('Help us find you (optional)');
  };
  await press('Add a place');
  fireEvent.changeText(screen.getByLabelText('Help us find you (optional)'), 'Blue gate');
  await press('Use my location');
  await press('Home');
  await lookUp();
  expect(save()).toBeEnabled();
  expect(await leaveAndAdd()).toHaveProp('value', 'Blue gate');
  // The note came back but the point did not: leaving strips the position from an unsaved form,
  // and without a point it can't be saved.
  expect(save()).toBeDisabled();
  await press('Cancel');
  // Cancelling drops the draft for good, so the next form starts empty.
  expect(await leaveAndAdd()).toHaveProp('value', '');
});

it('asks nothing about a place that the list shows after a lost answer', async () => {
  const answers: Answers = { [LIST]: [], [ADD]: () => refusal(502, 'Lost') };
  const { container } = await open(answers);
  await press('Add a place');
  await press('Use my location');
  await press('Home');
  await lookUp();
  // Keeps the app from finding the place right after the lost answer, so that the doubt is still
  // there when the user returns.
  answers[LIST] = () => refusal(503, 'Busy');
  await press('Save place');
  act(() => container.navigate('Home'));
  act(() => container.navigate('SavedLocations'));
  await settle();
  screen.getByText('Home may not be saved yet');
  answers[LIST] = [{ saved_location_id: 's9', label: 'Home', ward_id: 'w1', ...phone.position }];
  // Reads the list again. The place in it answers the question, so the notice goes without another
  // save.
  await press('Try again');
  screen.getByTestId('saved-location-s9');
  expect(screen.queryByText('Home may not be saved yet')).toBeNull();
});

it('keeps the form open while what was refused is taken out of it again', async () => {
  await open({ [LIST]: [home], [CHANGE]: () => refusal(400, 'Write a shorter note.') });
  await press('More');
  await press('Change place');
  const note = () => screen.getByLabelText('Help us find you (optional)');
  fireEvent.changeText(note(), 'A long note');
  await press('Save place');
  screen.getByText('Write a shorter note.');
  // `home` has no instructions, so emptying the note brings the form back to the stored state.
  // That must not count as finished.
  fireEvent.changeText(note(), '');
  await settle();
  // The assertion: `getByLabelText` throws if the form has closed.
  note();
});

it('tells on the next page of a refusal that came just before this one was left', async () => {
  const { container } = await open({ [LIST]: [home, work], [DELIVER]: () => refusal(409, 'Not now.') });
  await press('Deliver here');
  // The page is left moments after the refusal, too soon for the user to have read it.
  // `problemRead` then keeps the problem instead of clearing it.
  act(() => container.navigate('Home'));
  act(() => container.navigate('SavedLocations'));
  await settle();
  screen.getByText('Not now.');
});

it('moves the delivery place at once, and removes a place only after a question', async () => {
  const answers: Answers = {
    [LIST]: [home, work],
    [DELIVER]: { active: { saved_location_id: 's2' } },
    'DELETE /consumer/saved-locations/s1': refusal(503, 'Try later.'),
  };
  const { calls } = await open(answers);
  await press('Deliver here');
  within(screen.getByTestId('saved-location-s2')).getByText('Selected');
  expect(calls(DELIVER)[0]?.body).toEqual({ saved_location_id: 's2' });

  // The cards follow the order of the list, so the first "More" belongs to `home`.
  const [more] = screen.getAllByRole('button', { name: 'More' });
  if (more) fireEvent.press(more);
  await press('Remove');
  await press('Yes, delete');
  // After the 503 the question is still open, so the user can confirm again without starting over.
  screen.getByText('Delete “Home”?');
  answers['DELETE /consumer/saved-locations/s1'] = {};
  // Changed together with the DELETE answer, since the list read after the removal must no longer
  // hold s1.
  answers[LIST] = [work];
  await press('Yes, delete');
  expect(screen.queryByTestId('saved-location-s1')).toBeNull();
});

// Each row gives the title, the place chosen elsewhere by the time of the removal, the answer when
// no place is active, and the ids expected in the delivery calls.
it.each([
  ['gives the orders back to the place before one that was only tried', undefined, {}, ['s3', 's2']],
  ['does so where the server refuses to name none', undefined, refusal(404, 'None'), ['s3', 's2']],
  ['leaves them where the customer has sent them since', 's1', {}, ['s3']],
])('%s', async (_, chosenElsewhere, none, sent) => {
  const tried = { ...work, saved_location_id: 's3', label: 'Sister' };
  const places = [home, work, tried];
  // Plays the server's memory: delivery calls write it and the GET reads it, so the screen sees
  // its own changes confirmed.
  let active: string | undefined = 's2';
  const delivery = () => (active ? { active: { saved_location_id: active } } : none);
  const { calls } = await open({
    [LIST]: () => places,
    [DELIVERY]: delivery,
    [DELIVER]: ({ body }: SentCall) => {
      active = body.saved_location_id;
      return delivery();
    },
    'DELETE /consumer/saved-locations/s3': () => {
      places.pop();
      // Undefined means that the removal left no delivery place; 's1' means that the customer
      // picked another one in the meantime.
      active = chosenElsewhere;
    },
  });
  const card = (id: string) => within(screen.getByTestId(`saved-location-${id}`));
  fireEvent.press(card('s3').getByRole('button', { name: 'Deliver here' }));
  await settle();
  fireEvent.press(card('s3').getByRole('button', { name: 'More' }));
  await press('Remove');
  await press('Yes, delete');
  // Trying s3 after s2 leaves s3 and s2 as the last two selected. Removing s3 hands the orders
  // back to s2, giving ['s3', 's2']; with s1 active by then, nothing more is sent.
  expect(calls(DELIVER).map(({ body }) => body.saved_location_id)).toEqual(sent);
  card(String(active)).getByText('Selected');
});

it('offers no delivery place as long as the current one is unknown', async () => {
  // Only the delivery place fails to load. The list is there, but marking a card or offering a
  // switch would claim to know which place is current.
  await open({ [LIST]: [home], [DELIVERY]: refusal(503, 'Try later.') });
  screen.getByText('Could not load your place');
  expect(screen.queryByText('Deliver here')).toBeNull();
  expect(screen.queryByText('Selected')).toBeNull();
});
