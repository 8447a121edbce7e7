/*
 * Runs the account status screen against scripted answers, keyed by method and path, and checks
 * what the customer sees and which requests went out. An answer is a value or a function. The
 * functions can change `answers` while a test runs, so that the read after a write finds another
 * status. In this way the tests play through lost answers, refusals, leaving during a request and
 * reads that fail after a write.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type Answers, noAnswer, openScreen, press, refusal, settle } from '../../testing/openScreen';

const STATUS = 'GET /consumer/account/status';
/**
 * The writes are scripted for r2 and v1 alone, so a test that sends something has to use these ids
 * in its status.
 */
const REVIEW = 'POST /consumer/account/restrictions/r2/review';
const SUBMIT = 'POST /consumer/account/verifications/v1/submit';

const restriction = (restriction_id: string, more: object = {}) => ({
  restriction_id,
  message: `You cannot do ${restriction_id}.`,
  ...more,
});
/**
 * A failed verification with two tries left, which gives the button "Try again (2 left)". The
 * label table has no PASSPORT, so the title falls back to "Verification", and the tests find the
 * button by that name.
 */
const verification = (more: object = {}) => ({
  verification_id: 'v1',
  type: 'PASSPORT',
  status: 'FAILED',
  reason: 'You sell cars.',
  next_step: 'Take a photo.',
  can_submit: true,
  attempts_left: 2,
  ...more,
});
/**
 * Without changes this is an account free of limits: it is ACTIVE, both lists are empty and there
 * are no features.
 */
const status = (more: object = {}) => ({ account_state: 'ACTIVE', restrictions: [], verifications: [], ...more });

it('calls an account free of restrictions only when it is', async () => {
  const answers: Answers = { [STATUS]: status() };
  await openScreen('AccountStatus', undefined, answers);
  expect(await screen.findByText('Your account is active. There is no restriction on it.')).toBeVisible();
  expect(screen.getByText('No verification is needed for your account right now.')).toBeVisible();
  screen.unmount();

  // The state is still ACTIVE here: a single restriction has to be enough to take the success
  // message away.
  await openScreen('AccountStatus', undefined, { [STATUS]: status({ restrictions: [restriction('r1')] }) });
  expect(screen.queryByText(/There is no restriction/)).toBeNull();
});

it('sends the reason of one restriction, and takes a request whose answer was lost as made', async () => {
  const answers: Answers = {
    [STATUS]: status({ restrictions: [restriction('r1'), restriction('r2')] }),
    // The request takes effect, but its answer never arrives. The screen can learn that it went
    // through only by reading the status again.
    [REVIEW]: () => {
      const asked = restriction('r2', { review_requested_at: '2026-06-01T06:00:00Z', review_support_case_id: 'c1' });
      answers[STATUS] = status({ restrictions: [restriction('r1'), asked] });
      return noAnswer();
    },
  };
  const { calls } = await openScreen('AccountStatus', undefined, answers);
  const [first, second] = screen.getAllByLabelText('If you believe this is a mistake, tell us why (optional)');
  // Both fields are filled, so the test notices if the wrong reason is sent, or if sending one
  // reason clears the other.
  fireEvent.changeText(first, 'I sold nothing.');
  fireEvent.changeText(second, 'I was there.');
  await press('Ask for a review: You cannot do r2.');
  expect(calls(REVIEW).map(({ body }) => body)).toEqual([{ message: 'I was there.' }]);
  expect(screen.getByText('You asked for a review on 1 Jun 2026.')).toBeVisible();
  expect(screen.getByDisplayValue('I sold nothing.')).toBeVisible();
  // A request that the status proves to have been made must not be reported as failed.
  expect(screen.queryByRole('alert')).toBeNull();
});

it('asks again with the next tap where the account shows no request', async () => {
  // The status never shows a request after the 503, so the write doesn't count as done and the
  // button has to work again: two taps, two requests.
  const answers = { [STATUS]: status({ restrictions: [restriction('r2')] }), [REVIEW]: () => refusal(503, 'Later.') };
  const { calls } = await openScreen('AccountStatus', undefined, answers);
  await press('Ask for a review: You cannot do r2.');
  await press('Ask for a review: You cannot do r2.');
  expect(calls(REVIEW)).toHaveLength(2);
});

it('asks for one review, also for those who leave while it is on its way and come back', async () => {
  // Replaced by the promise's `resolve` once the request is made, so the test decides when the
  // answer comes.
  let arrive: (answer: object) => void = () => undefined;
  const answers: Answers = {
    [STATUS]: status({ restrictions: [restriction('r2')] }),
    [REVIEW]: () => new Promise((resolve) => (arrive = resolve)),
  };
  const { calls, container } = await openScreen('AccountStatus', undefined, answers);
  await press('Ask for a review: You cannot do r2.');
  // The reset removes the screen from the navigation state. Coming back mounts a new one, which
  // can't know of the running request from its own component state.
  act(() => container.reset({ routes: [{ name: 'Home' }] }));
  await settle();
  act(() => container.navigate('AccountStatus'));
  await settle();
  expect(screen.getByRole('button', { name: 'Ask for a review: You cannot do r2.' })).toBeDisabled();
  arrive({});
  await settle();
  expect(calls(REVIEW)).toHaveLength(1);
});

it('shows what went through, also when the status cannot be read after it', async () => {
  // The write succeeds, but each status read after it fails. What the screen shows then comes from
  // the change made to the cached record.
  const breaks = () => {
    answers[STATUS] = refusal(500, 'Broken.');
    return {};
  };
  const answers: Answers = {
    [STATUS]: status({ restrictions: [restriction('r2')], verifications: [verification()] }),
    [REVIEW]: breaks,
    [SUBMIT]: breaks,
  };
  await openScreen('AccountStatus', undefined, answers);
  await press('Ask for a review: You cannot do r2.');
  expect(screen.getByText(/^You asked for a review on /)).toBeVisible();
  await press('Try again (2 left): Verification');
  expect(screen.getByText('Started')).toBeVisible();
  // The button goes because the cached record now has `can_submit` set to false. Its
  // `attempts_left` is still 2.
  expect(screen.queryByText('Try again (2 left)')).toBeNull();
});

it('starts a verification again, and says what went wrong', async () => {
  const answers: Answers = {
    [STATUS]: status({ verifications: [verification()] }),
    [SUBMIT]: refusal(409, 'Not now.'),
  };
  await openScreen('AccountStatus', undefined, answers);
  expect(screen.getByText('Not completed')).toBeVisible();
  await press('Try again (2 left): Verification');
  expect(screen.getByRole('alert')).toHaveTextContent('Not now.');
  // The same button now succeeds after the refusal, and the old alert has to disappear with it.
  answers[SUBMIT] = () => {
    answers[STATUS] = status({ verifications: [verification({ status: 'PENDING', can_submit: false })] });
    return {};
  };
  await press('Try again (2 left): Verification');
  expect(screen.getByText('Started')).toBeVisible();
  expect(screen.queryByRole('alert')).toBeNull();
});

it('leads an agent back to where they came from, and to no page that is closed to them', async () => {
  const asked = restriction('r2', { review_requested_at: '2026-06-01T06:00:00Z', review_support_case_id: 'c1' });
  const { container } = await openScreen('AccountStatus', undefined, { [STATUS]: status({ restrictions: [asked] }) });
  // The pattern fits both "Open my support cases" and "Contact Marevo Support". The restriction
  // has a case id, so the first is missing because Help is closed, not for want of a case.
  expect(screen.queryByRole('button', { name: /support/i })).toBeNull();
  fireEvent.press(screen.getByRole('link', { name: 'Back' }));
  await settle();
  // Home is where they were before. The screen's fallback would have been More.
  expect(container.getCurrentRoute()?.name).toBe('Home');
});
