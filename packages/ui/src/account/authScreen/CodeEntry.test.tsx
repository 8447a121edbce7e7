import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { CodeEntry } from './CodeEntry';

const onVerify = jest.fn();
const onResend = jest.fn();
const onExpired = jest.fn();
const refusal = (status: number, body = {}) => Object.assign(new Error('The server says no.'), { status, body });

beforeEach(() => {
  jest.useFakeTimers();
  for (const call of [onVerify, onResend, onExpired]) call.mockReset().mockResolvedValue(undefined);
});
afterEach(() => jest.useRealTimers());

const show = (resendAt?: number) =>
  render(
    <CodeEntry
      label="Email code"
      onVerify={onVerify}
      onResend={onResend}
      onExpired={onExpired}
      resendAt={resendAt}
      sentMessage="Code sent"
      testID="code"
    />,
  );
const field = () => screen.getByLabelText('Email code');
const type = (text: string) => act(async () => fireEvent.changeText(field(), text));
const press = (testID: string) => act(async () => fireEvent.press(screen.getByTestId(testID)));

it('verifies six digits at once and takes nothing else meanwhile', async () => {
  let answer = (_: unknown) => {};
  onVerify.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  show();
  await type('12 34-567');
  await type('999999');
  // A phone closes the keyboard over a field that can't be edited.
  expect(field()).toBeEnabled();
  await press('code-resend');
  expect(onVerify.mock.calls).toEqual([['123456']]);
  expect(onResend).not.toHaveBeenCalled();
  await act(async () => answer(undefined));
  await press('code-verify');
  expect(onVerify).toHaveBeenCalledTimes(2);
});

it.each([
  ['a refused code is cleared', refusal(400), ''],
  ['a code that the server could not check stays', refusal(503), '123456'],
])('%s', async (_, failure, left) => {
  onVerify.mockRejectedValue(failure);
  show();
  await type('123456');
  expect(screen.getByText('The server says no.')).toBeTruthy();
  expect(field().props.value).toBe(left);
});

it.each([refusal(410), refusal(400, { code: 'AUTH_FLOW_EXPIRED' })])('hands an expired step over', async (failure) => {
  onVerify.mockRejectedValue(failure);
  show();
  await type('123456');
  expect(onExpired).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('The server says no.')).toBeNull();
});

it('counts down to the next code; a refused resend keeps the digits', async () => {
  show(Date.now() + 30_000);
  await type('123');
  expect(screen.getByText('Resend in 30s')).toBeTruthy();
  await act(async () => jest.advanceTimersByTime(29_000));
  expect(screen.getByText('Resend in 1s')).toBeTruthy();
  await press('code-resend');
  expect(onResend).not.toHaveBeenCalled();
  await act(async () => jest.advanceTimersByTime(1000));

  onResend.mockRejectedValueOnce(refusal(429));
  await press('code-resend');
  expect(field().props.value).toBe('123');

  onResend.mockClear();
  const tap = screen.getByTestId('code-resend').props.onClick;
  // Twice before the screen has been drawn anew.
  await act(async () => [tap(), tap()]);
  expect(onResend).toHaveBeenCalledTimes(1);
  expect(field().props.value).toBe('');
  expect(screen.getByText('New code sent')).toBeTruthy();
});
