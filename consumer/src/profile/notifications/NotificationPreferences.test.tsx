import { push } from '@marevo/device';
import { answers as device } from '@marevo/device/testing';
import { screen } from '@testing-library/react-native';
import { type Answers, noAnswer, openPart, press, refusal } from '../../testing/openScreen';
import { NotificationPreferences } from './NotificationPreferences';
import { registerForPushNotifications } from './pushRegistration';

const READ = 'GET /consumer/notification-preferences';
const CHANGE = 'PUT /consumer/notification-preferences';
const ADVICE = /^We recommend keeping order and delivery alerts on/;
const FAILED = 'Could not load or save your notification settings.';

const show = (answers: Answers) => openPart(<NotificationPreferences />, answers, { assisted: false });

it('turns one kind at a time, and keeps the others as they were when that fails', async () => {
  const answers: Answers = {
    [READ]: { ORDER_UPDATES: true, GIFT_REMINDERS: true },
    [CHANGE]: { ORDER_UPDATES: true, DELIVERY_UPDATES: true },
  };
  const { calls } = await show(answers);
  expect(screen.getByText(ADVICE)).toBeVisible();
  expect(screen.getByText("Gift reminders — Marevo doesn't send these yet")).toBeVisible();
  await press('Delivery updates: off');
  expect(calls(CHANGE).map(({ body }) => body)).toEqual([{ DELIVERY_UPDATES: true }]);
  expect(screen.queryByText(ADVICE)).toBeNull();

  answers[CHANGE] = refusal(500, 'Later.');
  await press('Price drops: off');
  expect(screen.getByRole('alert')).toHaveTextContent(FAILED);
  expect(screen.getByRole('button', { name: 'Price drops: off' })).toBeEnabled();

  answers[CHANGE] = () => {
    answers[READ] = { PRICE_DROPS: true };
    return noAnswer();
  };
  await press('Price drops: off');
  expect(screen.getByRole('button', { name: 'Price drops: on' })).toBeVisible();
  expect(screen.queryByText(FAILED)).toBeNull();
});

it('reads the settings again after a failure', async () => {
  const answers: Answers = { [READ]: refusal(503, 'Later.') };
  await show(answers);
  answers[READ] = {};
  await press('Try again');
  expect(screen.queryByText(FAILED)).toBeNull();
  expect(screen.getAllByRole('button')).toHaveLength(5);
});

it.each([
  ['unsupported', { pushSupported: false }],
  ['permission-denied', { pushPermitted: false, pushAllowed: false }],
  ['failed', { pushToken: null }],
  ['subscribed', { pushPermitted: false }],
])('registers the phone for alerts: %s', async (outcome, phone) => {
  const { calls } = await show({ [READ]: {}, 'POST /consumer/push-token': {} });
  Object.assign(device, phone);
  expect(await registerForPushNotifications()).toBe(outcome);
  const sent = outcome === 'subscribed' ? [{ token: 'push-token', platform: 'NATIVE' }] : [];
  expect(calls('POST /consumer/push-token').map(({ body }) => body)).toEqual(sent);
});

it('takes a permission question that fails for a failure', async () => {
  await show({ [READ]: {} });
  jest.mocked(push.isPermitted).mockRejectedValueOnce(new Error('Busy'));
  expect(await registerForPushNotifications()).toBe('failed');
});
