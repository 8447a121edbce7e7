import { push } from '@marevo/device';
import { answers, resetDevice, tapNotification } from '@marevo/device/testing';
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { type AlertCategory, StaffAlertSettings } from './StaffAlertSettings';
import { disableStaffPush, enableStaffPush } from './staffPush';
import { subscribeStaffNotificationTaps } from './subscribeStaffNotificationTaps';
import { useStaffPush } from './useStaffPush';

const register = jest.fn();
const settle = () => act(async () => undefined);
const tap = (notificationId: string) => ({ notificationId, actionId: 'open', data: { order_id: notificationId } });

beforeEach(() => {
  resetDevice();
  register.mockReset().mockResolvedValue(undefined);
});

it.each([
  ['unsupported', { pushSupported: false }, true, 0],
  ['not-asked', { pushPermitted: false }, false, 0],
  ['permission-denied', { pushPermitted: false, pushAllowed: false }, true, 1],
  ['subscribed', { pushPermitted: false }, true, 1],
  ['failed', { pushToken: null }, false, 0],
] as const)('answers "%s" for a phone with %j', async (state, phone, prompt, asked) => {
  Object.assign(answers, phone);
  expect(await enableStaffPush(register, { prompt })).toBe(state);
  expect(push.askPermission).toHaveBeenCalledTimes(asked);
  expect(register.mock.calls).toEqual(state === 'subscribed' ? [['push-token']] : []);
});

it('registers a phone whose alerts were switched off, and says so', async () => {
  answers.pushSilenced = true;
  expect(await enableStaffPush(register, { prompt: true })).toBe('permission-denied');
  expect(register).toHaveBeenCalledWith('push-token');
});

it('never holds up a sign-out', async () => {
  register.mockRejectedValue(new Error('offline'));
  await disableStaffPush(register);
  expect(register).toHaveBeenCalledWith('push-token');
  jest.mocked(push.isPermitted).mockRejectedValueOnce(new Error('no service'));
  await disableStaffPush(register);
  expect(register).toHaveBeenCalledTimes(1);
});

it('reports the tap that opened the app once, whoever tells of it, and never to a later subscription', async () => {
  answers.lastTap = tap('1');
  const onTap = jest.fn();
  const stop = subscribeStaffNotificationTaps(onTap, true);
  tapNotification(tap('1'));
  await settle();
  tapNotification(tap('2'));
  stop();
  tapNotification(tap('3'));
  answers.lastTap = null;
  expect(onTap.mock.calls).toEqual([[{ order_id: '1' }], [{ order_id: '2' }]]);

  answers.lastTap = tap('4');
  subscribeStaffNotificationTaps(onTap, true)();
  await settle();
  expect(onTap).toHaveBeenCalledTimes(2);
});

it('keeps the tap that opened the app until somebody is signed in', async () => {
  answers.lastTap = tap('7');
  const onTarget = jest.fn();
  const { rerender } = renderHook(
    ({ signedIn }: { signedIn: boolean }) => useStaffPush({ signedIn, register, onTarget, replayLast: true }),
    { initialProps: { signedIn: false } },
  );
  await settle();
  expect(onTarget).not.toHaveBeenCalled();
  expect(register).not.toHaveBeenCalled();
  rerender({ signedIn: true });
  await settle();
  expect(onTarget).toHaveBeenCalledWith({ type: 'ORDER', id: '7', open: 'detail' });
  expect(register).toHaveBeenCalledTimes(1);
});

it('saves one category at a time and keeps the list when that fails', async () => {
  const chats: AlertCategory = { category: 'chats', label: 'Chats', enabled: true, essential: false };
  const orders: AlertCategory = { category: 'orders', label: 'Orders', enabled: true, essential: true };
  const load = async () => [orders, chats];
  const save = jest.fn(async (_: Record<string, boolean>) => [orders, { ...chats, enabled: false }]);
  render(<StaffAlertSettings load={load} save={save} register={register} />);
  await settle();
  expect(screen.getByTestId('staff-alert-essential-orders')).toHaveTextContent(
    '✓ Orders — always on (needed for your work)',
  );

  save.mockRejectedValueOnce(new Error(''));
  const button = screen.getByTestId('staff-alert-toggle-chats');
  act(() => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  await settle();
  expect(save.mock.calls).toEqual([[{ chats: false }]]);
  expect(screen.getByRole('alert')).toHaveTextContent('Could not save.');
  expect(button).toHaveTextContent('✓ Chats');
  fireEvent.press(button);
  await settle();
  expect(button).toHaveTextContent('✕ Chats');
  expect(screen.queryByRole('alert')).toBeNull();

  register.mockRejectedValueOnce(new Error('refused'));
  fireEvent.press(screen.getByRole('button', { name: 'Turn on alerts on this device' }));
  await settle();
  expect(screen.getByRole('alert')).toHaveTextContent(/^Could not turn alerts on/);
});
