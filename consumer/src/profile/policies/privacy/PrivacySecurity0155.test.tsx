/*
 * Tests the privacy screen as a customer uses it: checking a message, reporting it, and hiding the
 * delivery partner's phone number. The canned answers play the server, and some are replaced or
 * held back during a test to bring about a lost reply, a late one or a changed verdict. The checks
 * look at the visible text and at the bodies that were sent.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { type Answers, noAnswer, openScreen, press, settle } from '../../../testing/openScreen';

const CHECK = 'POST /consumer/communications/verify';
const REPORT = 'POST /consumer/suspicious-communications';
const SETTINGS = 'GET /consumer/privacy-settings';
const SAVE = 'PUT /consumer/privacy-settings';

const open = (answers: Answers) => openScreen('PrivacySecurity', undefined, answers, { assisted: false });
const type = (text: string) => fireEvent.changeText(screen.getByLabelText('The message'), text);
const button = (name: string) => screen.getByRole('button', { name });
/**
 * Both scams begin with these words, and the numbers put after them differ in the last digit: 0752
 * and 0753.
 */
const TEMPLATE = 'You have won a prize from Marevo! Call ';

it('reports two scams that differ in one digit apart, and a repeated one as the same', async () => {
  const { calls } = await open({
    [CHECK]: { verdict: 'UNSAFE', message: 'We never ask for this.' },
    // Without an answer there is no confirmation, so the report button stays and the test can
    // press it again.
    [REPORT]: () => noAnswer(),
  });
  type(' ab ');
  expect(button('Check it')).toBeDisabled();
  type(`${TEMPLATE}0752`);
  await press('Check it');
  expect(screen.getByText('Looks like a scam')).toBeVisible();
  await press('Report suspicious message');
  await press('Report suspicious message');
  type(`${TEMPLATE}0753`);
  // The verdict belonged to the old text, and has to go as soon as the text changes, before any
  // new check.
  expect(screen.queryByText('Looks like a scam')).toBeNull();
  await press('Check it');
  await press('Report suspicious message');
  const ids = calls(REPORT).map(({ body }) => body.clientRequestId);
  // The first two reports have the same text and sender, so they share an id. The third differs by
  // one digit and must get another, or it would pass for a repeat.
  expect(ids).toEqual([ids[0], ids[0], expect.not.stringMatching(ids[0])]);
});

it('says nothing about a text that changed while the old one was checked', async () => {
  // Takes the resolve function of the pending check, so that the test can let the answer arrive
  // after the text has changed.
  let answer: (check: object) => void = () => undefined;
  await open({ [CHECK]: () => new Promise((resolve) => (answer = resolve)) });
  type('Your order is ready');
  await press('Check it');
  type('Send us your PIN');
  answer({ verdict: 'VERIFIED', message: 'Sent by us.' });
  await settle();
  expect(screen.queryByText('Sent by Marevo')).toBeNull();
  // A dropped answer must still end the running check, or the new text could not be checked.
  expect(button('Check it')).toBeEnabled();
});

it('offers no report of a real message, and confirms one of another', async () => {
  const answers: Answers = {
    [CHECK]: { verdict: 'VERIFIED', message: 'Ours.', referenced_order: { order_number: 'MRV-1', note: 'On its way' } },
    [REPORT]: { message: 'Thank you.' },
    'GET /consumer/suspicious-communications': {
      reports: [{ report_id: 'r', reported_at: '2026-07-01T09:00:00Z', status: 'UNDER_REVIEW' }],
    },
  };
  await open(answers);
  expect(screen.getByText('under review')).toBeVisible();
  type('MRV-1 is on its way');
  await press('Check it');
  expect(screen.getByText('MRV-1: On its way')).toBeVisible();
  expect(screen.queryByText('Report suspicious message')).toBeNull();
  // The text stays the same here: a new check replaces the old verdict by itself.
  answers[CHECK] = { verdict: 'NOT_VERIFIED', message: 'Not ours.' };
  await press('Check it');
  await press('Report suspicious message');
  expect(screen.getByText('Thank you.')).toBeVisible();
  expect(screen.queryByText('Report suspicious message')).toBeNull();
});

it('hides the phone number of who delivers, also when the answer is lost', async () => {
  const answers: Answers = {
    [SETTINGS]: { show_delivery_partner_phone: true },
    // Saves the setting and then loses the reply, so that the next read shows the number as
    // hidden.
    [SAVE]: () => {
      answers[SETTINGS] = { show_delivery_partner_phone: false };
      return noAnswer();
    },
  };
  const { calls } = await open(answers);
  await press('Hide the phone number');
  expect(calls(SAVE).map(({ body }) => body)).toEqual([{ showDeliveryPartnerPhone: false }]);
  expect(screen.getByText("Your Delivery Partner's phone number is hidden.")).toBeVisible();
});
