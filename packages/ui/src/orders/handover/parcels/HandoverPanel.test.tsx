import { answers, resetDevice } from '@marevo/device/testing';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { HandoverPanel } from './HandoverPanel';
import type { Handover, HandoverApi, HandoverItem, HandoverParcel } from './handover';
import type { HandoverMode } from './useHandovers';

const NOW = '2026-03-02T09:00:00.000Z';
const LATER = '2026-03-02T09:01:00.000Z';

beforeEach(() => {
  resetDevice();
  jest.useFakeTimers({ now: new Date(NOW) });
});
afterEach(() => jest.useRealTimers());

const parcel = (leg_id: string, more: Partial<HandoverParcel> = {}): HandoverParcel => ({
  leg_id,
  merchant: 'Kasozi',
  leg_reference_code: leg_id,
  items: [{ quantity: 2, name: 'Rice' }],
  status: 'ARRIVED',
  ...more,
});
const item = (item_id: string, more: Partial<HandoverItem> = {}): HandoverItem => ({
  item_id,
  decision: 'PENDING',
  parcel: parcel(item_id),
  ...more,
});
const handover = (more: Partial<Handover> = {}): Handover => ({
  handover_id: 'h1',
  status: 'AWAITING_ACCEPTANCE',
  version: 3,
  role: 'RECEIVER',
  sender: { type: 'RIDER' },
  receiver: { type: 'PUDO_STATION' },
  items: [item('i1'), item('i2')],
  ...more,
});
const sent = (more: Partial<Handover> = {}) => handover({ role: 'SENDER', awaiting_sender_pin: true, ...more });
const candidate = (...legs: string[]) => ({
  receiver_type: 'PUDO',
  receiver_id: 'p',
  parcels: legs.map((leg) => parcel(leg)),
});

async function open(given: Partial<HandoverApi>, mode: HandoverMode = {}) {
  const api = {
    list: jest.fn(async () => ({ incoming: [], outgoing: [] })),
    candidates: jest.fn(async () => []),
    start: jest.fn(async () => ({})),
    decide: jest.fn(async () => ({
      status: 'AWAITING_ACCEPTANCE',
      handover_pin: '4821',
      handover_pin_expires_at: LATER,
    })),
    confirmPin: jest.fn(async () => ({ status: 'COMPLETED' })),
    cancel: jest.fn(async () => ({})),
    ...given,
  };
  const client = new QueryClient({ defaultOptions: { queries: { retry: false, gcTime: 0 } } });
  render(
    <QueryClientProvider client={client}>
      <HandoverPanel api={api} queryKey={['agent']} {...mode} />
    </QueryClientProvider>,
  );
  await wait();
  return api;
}

const wait = (ms = 10) => act(() => jest.advanceTimersByTimeAsync(ms));
const button = (name: string) => screen.getByRole('button', { name });
async function press(target: string) {
  fireEvent.press(/^[a-z-]+[0-9]?(-[A-Z_]+)?$/.test(target) ? screen.getByTestId(target) : button(target));
  await wait();
}
const list = (more: { incoming?: Handover[]; outgoing?: Handover[] }) => ({
  list: jest.fn(async () => ({ incoming: [], outgoing: [], ...more })),
});

describe('a start', () => {
  const legs = ({ start }: { start: jest.Mock }) => start.mock.calls.map(([{ legIds }]) => legIds);
  const keys = ({ start }: { start: jest.Mock }) => start.mock.calls.map(([{ clientRequestId }]) => clientRequestId);

  it('sends only parcels that are still there, under a new key when they changed', async () => {
    const candidates = jest.fn(async () => [candidate('a1', 'b1', 'c1')]);
    const start = jest.fn(async () => ({}));
    await open({ candidates, start });
    await press('pick-c1');
    expect(button('Start handover (2)')).toBeEnabled();
    start.mockRejectedValueOnce(new Error('Busy.'));
    await press('start-handover');
    expect(screen.getByText('Not recorded: Busy.')).toBeVisible();
    start.mockRejectedValueOnce(Object.assign(new Error('Lost.'), { status: 504 }));
    candidates.mockResolvedValue([candidate('b1', 'c1')]);
    await press('start-handover');
    expect(screen.getByText('Check the handover before trying again: Lost.')).toBeVisible();
    fireEvent.press(button('Start handover (1)'));
    await press('start-handover');
    expect(legs({ start })).toEqual([['a1', 'b1'], ['a1', 'b1'], ['b1']]);
    const [first, second, third] = keys({ start });
    expect(first).toMatch(/^ho-[a-z0-9]+-[a-z0-9]+$/);
    expect(second).toBe(first);
    expect(third).not.toBe(first);
    expect(screen.getByText(/^Handover started\. Waiting for PUDO to accept/)).toBeVisible();
  });

  it('has nothing chosen at first when guided, and waits for a successful reading', async () => {
    const candidates = jest.fn(async () => [candidate('a1')]);
    await open({ candidates }, { guided: true });
    expect(button('Start handover (0)')).toBeDisabled();
    await press('pick-a1');
    expect(button('Start handover (1)')).toBeEnabled();
    candidates.mockRejectedValue(new Error('Down.'));
    await wait(30_000);
    expect(screen.getByText('Could not load handovers.')).toBeVisible();
    expect(button('Start handover (1)')).toBeDisabled();
  });
});

describe('the receiver', () => {
  it('says what is wrong with a parcel before a PIN is shown', async () => {
    answers.photo = { base64: 'abc', mimeType: 'image/jpeg' } as typeof answers.photo;
    const addPhoto = jest.fn(async () => ({ items: [{ item_id: 'i2', photos: [1, 2, 3] }] }));
    const { decide } = await open({ ...list({ incoming: [handover()] }), addPhoto });
    await press('Mark all received');
    await press('decide-i2-DAMAGED');
    expect(screen.getByTestId('confirm-h1')).toBeDisabled();
    fireEvent.changeText(screen.getByLabelText('What is wrong? (required)'), ' Torn ');
    await press('Add photo');
    expect(addPhoto).toHaveBeenCalledWith('h1', 'i2', 'abc');
    expect(screen.getByText(/^3 of 3 photos added/)).toBeVisible();
    expect(button('Add photo')).toBeDisabled();

    fireEvent.press(button('Confirm check and show PIN'));
    await press('Confirm check and show PIN');
    const decisions = [
      { itemId: 'i1', decision: 'RECEIVED' },
      { itemId: 'i2', decision: 'DAMAGED', note: 'Torn' },
    ];
    expect(jest.mocked(decide).mock.calls).toEqual([['h1', { version: 3, decisions }]]);
    expect(screen.getByText('Read this PIN to Delivery agent')).toBeVisible();
    expect(screen.getByLabelText('Handover PIN 4 8 2 1')).toBeVisible();
    await press('Done');
    expect(screen.queryByText('4821')).toBeNull();
    expect(button('Confirm check and show PIN')).toBeEnabled();
  });

  it('can not take a parcel that does not fit', async () => {
    const build_intake = {
      weightKg: null,
      longestCm: 300,
      heaviestKg: null,
      flags: ['FRAGILE', 'NEW'],
      refusal: 'No space.',
    };
    await open(list({ incoming: [handover({ items: [item('i1', { parcel: parcel('i1', { build_intake }) })] })] }));
    expect(screen.getByText('Weight: Unknown · Longest item: 300 cm')).toBeVisible();
    expect(screen.getByText('Handle with care')).toBeVisible();
    expect(screen.getByTestId('decide-i1-RECEIVED')).toBeDisabled();
    expect(screen.queryByText('Mark all received')).toBeNull();
  });

  it('asks for a new PIN after the old one expired, when guided', async () => {
    await open(list({ incoming: [handover({ items: [item('i1')] })] }), { guided: true });
    await press('decide-i1-RECEIVED');
    await press('Confirm check and show PIN');
    expect(screen.getByText('4821')).toBeVisible();
    await wait(60_000);
    expect(screen.queryByText('4821')).toBeNull();
    await press('PIN expired. Check and show a new PIN.');
    expect(button('Confirm check and show PIN')).toBeEnabled();
  });

  it('hides everything at a counter while the app is behind another', async () => {
    const listen = jest.spyOn(AppState, 'addEventListener');
    const api = await open(list({ incoming: [handover()] }), { counterMode: 'receive' });
    const change = (state: AppStateStatus) =>
      act(async () => {
        AppState.currentState = state;
        for (const [event, listener] of listen.mock.calls) if (event === 'change') listener(state);
      });
    expect(api.candidates).not.toHaveBeenCalled();
    await wait(3000);
    expect(api.list).toHaveBeenCalledTimes(2);
    await change('background');
    expect(screen.getByText('To accept (1)')).toBeVisible();
    expect(screen.queryByText('From Delivery agent')).toBeNull();
    await wait(9000);
    expect(api.list).toHaveBeenCalledTimes(2);
    await change('active');
    await wait(3000);
    expect(screen.getByText('From Delivery agent')).toBeVisible();
  });
});

describe('the sender', () => {
  const type = (pin: string) => fireEvent.changeText(screen.getByLabelText("Receiver's 4-digit PIN"), pin);

  it.each([
    ['COMPLETED', 'Completed. Received parcels are now with PUDO.'],
    ['PARTIALLY_ACCEPTED', /now with PUDO; the rest stay with you and Marevo Operations was told\.$/],
    ['AWAITING_ACCEPTANCE', /^Handover not confirmed\./],
  ])('learns what a PIN did: %s', async (status, text) => {
    const confirmPin = jest.fn(async () => ({ status }));
    const { cancel } = await open({ ...list({ outgoing: [sent()] }), confirmPin });
    type('48x213');
    fireEvent.press(button('Confirm with PIN'));
    fireEvent.press(button('Cancel handover'));
    await wait();
    expect(confirmPin.mock.calls).toEqual([['h1', '4821']]);
    expect(cancel).not.toHaveBeenCalled();
    expect(screen.getByText(text)).toBeVisible();
  });

  it('enters a PIN only while it is live, when guided', async () => {
    await open(list({ outgoing: [sent({ pin: { state: 'ACTIVE', expires_at: LATER } })] }), { guided: true });
    type('4821');
    expect(button('Confirm with PIN')).toBeEnabled();
    await wait(60_000);
    expect(screen.queryByLabelText("Receiver's 4-digit PIN")).toBeNull();
    expect(screen.getByText('Ask the receiver for a new PIN.')).toBeVisible();
    expect(button('Confirm with PIN')).toBeDisabled();
  });

  it('sees at a counter that parcels are still being recorded, and what became of each', async () => {
    const items = [item('i1', { decision: 'RECEIVED' }), item('i2', { decision: 'LOST' }), item('i3')];
    await open(list({ outgoing: [sent({ status: 'COMPLETED', items })] }), { counterMode: 'send' });
    expect(screen.getByText('PIN accepted — recording parcels')).toBeVisible();
    expect(screen.getByText('3 parcel(s) · 1 received · 1 lost')).toBeVisible();
  });
});
