/*
 * Tests the profile screen with canned answers, above all what becomes of typed text when a save
 * is refused, loses its answer or ends after the customer has left. The preferences and the name
 * are separate forms with separate requests, so each test replaces only the answers it needs.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type Answers, noAnswer, openScreen, press, refusal, settle } from '../../testing/openScreen';

const PREFERENCES = '/consumer/preferences';
const PROFILE = '/consumer/profile';
const record = { preferred_brands: ['Omo'], preferred_sizes: [], budget_min: null, budget_max: '90000' };
/**
 * The given answers are spread last and so replace the defaults for the same request.
 */
const answers = (more: Answers = {}): Answers => ({
  [`GET ${PROFILE}`]: { display_name: 'Amina', ward_id: 'w1', phone_number: '+256772345678' },
  [`GET ${PREFERENCES}`]: record,
  'GET /wards': [{ ward_id: 'w1', name: 'Wandegeya' }],
  ...more,
});
const open = (given: Answers) => openScreen('Profile', undefined, given, { assisted: false });

it('saves a budget that was typed with commas, also when the answer is lost', async () => {
  const given = answers({
    // The save changes what the next read returns, then gives no answer, so "Saved." can come only
    // from reading the record again. That record holds the budget as the text "150000", though the
    // number 150000 was sent.
    [`PUT ${PREFERENCES}`]: () => {
      given[`GET ${PREFERENCES}`] = { ...record, preferred_brands: ['Omo', 'Sunlight'], budget_max: '150000' };
      return noAnswer();
    },
  });
  const { calls } = await open(given);
  const max = await screen.findByLabelText('Typical budget — maximum (UGX)');
  // Empty parts and outer spaces are dropped: this text becomes Omo and Sunlight.
  fireEvent.changeText(screen.getByLabelText('Preferred brands (comma-separated)'), 'Omo,, Sunlight ,');
  fireEvent.changeText(max, 'a lot');
  expect(screen.getByRole('button', { name: 'Save preferences' })).toBeDisabled();
  fireEvent.changeText(max, '150,000');
  await press('Save preferences');
  // The minimum was null and left alone. It may be absent or undefined in the body, as toEqual
  // treats both alike.
  expect(calls(`PUT ${PREFERENCES}`).map(({ body }) => body)).toEqual([
    { preferredBrands: ['Omo', 'Sunlight'], preferredSizes: [], budgetMax: 150_000 },
  ]);
  expect(screen.getByText('Saved.')).toBeVisible();
});

// With neither record read there is nothing to fill the forms from, so neither save button may
// appear, while the rest of the screen stays.
it('saves nothing over what could not be read', async () => {
  const failed = refusal(500, 'Broken.');
  await open(answers({ [`GET ${PROFILE}`]: failed, [`GET ${PREFERENCES}`]: failed }));
  expect(await screen.findByText('Payments & invites')).toBeVisible();
  expect(screen.queryByRole('button', { name: 'Save preferences' })).toBeNull();
  expect(screen.queryByRole('button', { name: 'Save changes' })).toBeNull();
  expect(screen.getByText(/^Your current number is on file\./)).toBeVisible();
});

it('keeps a name that was refused', async () => {
  const { calls } = await open(answers({ [`PUT ${PROFILE}`]: refusal(400, 'This name is too long.') }));
  fireEvent.changeText(await screen.findByLabelText('Display name'), ' Amina N. ');
  await press('Save changes');
  expect(calls(`PUT ${PROFILE}`)[0]?.body).toEqual({ displayName: 'Amina N.', wardId: 'w1' });
  expect(screen.getByText('This name is too long.')).toBeVisible();
  // The refused text stays as typed, outer spaces included, although the trimmed name was sent.
  expect(screen.getByDisplayValue(' Amina N. ')).toBeVisible();
});

it('keeps a name whose save fails after its customer has left', async () => {
  // A placeholder until the PUT handler runs and puts the promise's resolve here. The test then
  // decides when the answer arrives.
  let answer: (answer: Response) => void = () => undefined;
  const given = answers({ [`PUT ${PROFILE}`]: () => new Promise((resolve) => (answer = resolve)) });
  const { container } = await open(given);
  fireEvent.changeText(await screen.findByLabelText('Display name'), 'Amina N.');
  await press('Save changes');
  act(() => container.goBack());
  // The refusal comes after the customer has gone back. Its message and the typed name must both
  // be there when the screen is opened again.
  answer(refusal(400, 'This name is taken.'));
  await settle();
  act(() => container.navigate('Profile'));
  await settle();
  expect(screen.getByText('This name is taken.')).toBeVisible();
  expect(screen.getByDisplayValue('Amina N.')).toBeVisible();
});
