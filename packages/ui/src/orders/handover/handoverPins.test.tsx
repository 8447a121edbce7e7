import { resetDevice } from '@marevo/device/testing';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { EnterHandoverPin } from './EnterHandoverPin';
import { setHandoverLocationSource } from './handoverPlace';
import { ShowHandoverPin } from './ShowHandoverPin';

const NOW = '2026-03-02T09:00:00.000Z';
const LATER = '2026-03-02T09:01:00.000Z';

beforeEach(() => {
  resetDevice();
  jest.useFakeTimers({ now: new Date(NOW) });
  setHandoverLocationSource(async () => null);
});
afterEach(() => jest.useRealTimers());

const wait = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));
const button = (name: string) => screen.getByRole('button', { name });
async function press(name: string) {
  fireEvent.press(button(name));
  await wait();
}

it('shows a PIN until it expires, and none when a new one can not be had', async () => {
  const generate = jest.fn(async () => ({ pin: '4821', expires_at: LATER }));
  render(<ShowHandoverPin title="Your PIN" generate={generate} testID="show" />);
  fireEvent.press(button('Show PIN'));
  await press('Show PIN');
  expect(generate.mock.calls).toEqual([[{ capturedAt: NOW }]]);
  expect(screen.getByLabelText('PIN 4 8 2 1')).toHaveTextContent('4821');
  expect(screen.getByText(/^Valid until .*\. Works once\./)).toBeVisible();
  await wait(60_000);
  expect(screen.queryByText('4821')).toBeNull();
  expect(screen.getByText('This PIN expired. Tap for a new one.')).toBeVisible();

  generate.mockResolvedValueOnce({ pin: '4821', expires_at: NOW });
  await press('New PIN');
  expect(screen.queryByText('4821')).toBeNull();
  expect(screen.getByRole('alert')).toHaveTextContent('Could not get a valid PIN. Check again.');
});

it('asks for no PIN when the card has closed while the phone looked for its place', async () => {
  setHandoverLocationSource(() => new Promise(() => undefined));
  const generate = jest.fn();
  const { unmount } = render(<ShowHandoverPin title="Your PIN" generate={generate} />);
  await press('Show PIN');
  unmount();
  await wait(10_000);
  expect(generate).not.toHaveBeenCalled();
});

it('sends the typed PIN once, and takes a new one after a refusal', async () => {
  const confirm = jest.fn(async () => 'moved');
  const onDone = jest.fn();
  render(<EnterHandoverPin title="Hand over" confirm={confirm} onDone={onDone} />);
  const field = screen.getByLabelText("Receiver's PIN");
  fireEvent.changeText(field, '123');
  expect(button('Confirm handover')).toBeDisabled();
  fireEvent(field, 'submitEditing');
  await wait();
  expect(screen.getByRole('alert')).toHaveTextContent('Enter the 4-digit PIN the receiver reads to you.');

  confirm.mockRejectedValueOnce(new Error('Wrong PIN.'));
  fireEvent.changeText(field, '1234');
  expect(screen.queryByRole('alert')).toBeNull();
  fireEvent.press(button('Confirm handover'));
  await press('Confirm handover');
  expect(confirm.mock.calls).toEqual([['1234', { capturedAt: NOW }]]);
  expect(screen.getByRole('alert')).toHaveTextContent('Wrong PIN.');
  // The alert goes with the next digit. It stands below the button, so that no other one moves to where this one stood.
  expect(JSON.stringify(screen.toJSON())).toMatch(/"Confirm handover".*"Wrong PIN\."/);
  expect(field.props.value).toBe('');

  fireEvent.changeText(field, '4321');
  await press('Confirm handover');
  expect(onDone).toHaveBeenCalledWith('moved');
  expect(screen.getByText('Handover recorded.')).toBeVisible();
});
