/*
 * Runs the terms screen and the account policy part against canned answers, keyed by method and
 * path. Each test opens one of them, taps through it, and checks what is visible; where something
 * is sent, it also compares the recorded request bodies. The first test changes its answers during
 * the run, which stands for a server whose state moved on although its reply got lost.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { type Answers, noAnswer, openPart, openScreen, press, refusal, settle } from '../../testing/openScreen';
import { AccountPolicy0157 } from './notices/AccountPolicy0157';

const TERMS = 'GET /consumer/terms';
const ACCEPT = 'POST /consumer/terms/accept';
const NOTICES = 'GET /consumer/account/policy-notices';
const APPEAL = 'POST /consumer/account/policy-notices/n1/appeal';

/**
 * The id is also the version's name, so "v3" turns up both in the request body and in the visible
 * text.
 */
const version = (id: string) => ({ terms_version_id: id, version: id, effective_at: '2026-06-01T06:00:00Z' });
const terms = (more: object = {}) => ({
  current: { ...version('v3'), title: 'Marevo Terms', content: 'Pay in the app.' },
  acceptance_required: true,
  history: [version('v3')],
  ...more,
});
const accepted = { version: 'v2', accepted_at: '2025-02-01T06:00:00Z' };
const button = (name: string) => screen.getByRole('button', { name });

it.each([
  ['IN_APP', undefined, 'Please accept the terms', 'Accept the terms'],
  ['REACCEPTANCE', accepted, 'The terms have changed', 'Accept the updated terms'],
])('takes the acceptance as %s, also when the answer is lost', async (method, before, notice, label) => {
  const answers: Answers = {
    [TERMS]: terms({ accepted: before }),
    // Stores the acceptance before the answer fails. The screen can learn of the success just by
    // reading the terms again, which then name v3 as accepted.
    [ACCEPT]: () => {
      answers[TERMS] = terms({ accepted: { ...accepted, version: 'v3' }, acceptance_required: false });
      return noAnswer();
    },
  };
  const { calls } = await openScreen('TermsPolicies', undefined, answers);
  expect(await screen.findByText(notice)).toBeVisible();
  // The history holds nothing but the current v3, so there is no earlier version to list.
  expect(screen.queryByText('Earlier versions')).toBeNull();
  // Two taps in a row, with no wait after the first. The single body expected below proves that
  // the second one sends nothing.
  fireEvent.press(button(label));
  await press(label);
  expect(calls(ACCEPT).map(({ body }) => body)).toEqual([{ termsVersionId: 'v3', method }]);
  expect(screen.getByText(/^You accepted version v3 on /)).toBeVisible();
});

it('opens an earlier version and closes it again', async () => {
  await openScreen('TermsPolicies', undefined, {
    [TERMS]: terms({ acceptance_required: false, history: [version('v3'), version('v2')] }),
    'GET /consumer/terms/v2': { content: 'Pay as you like.' },
  });
  expect(screen.getByText('No acceptance is needed right now.')).toBeVisible();
  await press('Earlier versions, expand');
  await press(/^Version v2/);
  expect(screen.getByText('Pay as you like.')).toBeVisible();
  // The same row opens and closes its text, so a second tap must take the text away.
  await press(/^Version v2/);
  expect(screen.queryByText('Pay as you like.')).toBeNull();
});

it('asks for the review of one notice, and keeps the words of the other', async () => {
  const notice = (violation_id: string, more: object = {}) => ({
    violation_id,
    action_text: violation_id,
    in_force: true,
    rule: 'Honest reviews',
    effective_at: '2026-06-01T06:00:00Z',
    appeal_allowed: true,
    ...more,
  });
  // A decided notice takes no further request. It adds a card but neither a field nor a button,
  // which is why three notices give two of each below.
  const decided = notice('n3', {
    appeal_allowed: false,
    appeal: { status: 'REJECTED', decision_reason: 'It was seen.' },
  });
  const { calls } = await openPart(<AccountPolicy0157 />, {
    [NOTICES]: { notices: [notice('n1'), notice('n2'), decided] },
    [APPEAL]: refusal(409, 'Too late.'),
    'GET /consumer/account/status': {
      features: [
        { feature: 'a', label: 'Orders', status: 'AVAILABLE' },
        { feature: 'b', label: 'Reviews', status: 'PAUSED', message: 'Ask us.' },
      ],
    },
  });
  expect(screen.getByText('Orders: Available')).toBeVisible();
  expect(screen.getByText('Reviews: Restricted — Ask us.')).toBeVisible();
  expect(screen.getByText('Your review request: rejected — It was seen.')).toBeVisible();
  const [first, second] = screen.getAllByLabelText('Why should this be reviewed?');
  fireEvent.changeText(first, ' I was there. ');
  // Blanks alone don't count as a reason, so the second button has to stay disabled.
  fireEvent.changeText(second, '  ');
  const [ask, other] = screen.getAllByRole('button', { name: 'Request a review' });
  expect(other).toBeDisabled();
  fireEvent.press(ask);
  await settle();
  // The spaces around the reason show that it is sent untrimmed.
  expect(calls(APPEAL).map(({ body }) => body)).toEqual([{ reason: ' I was there. ' }]);
  // A 409 is a clear refusal rather than a lost answer, so its text reaches the customer.
  expect(screen.getByRole('alert')).toHaveTextContent('Too late.');
});
