import { resetDevice } from '@marevo/device/testing';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { ApiError } from '../../network/ApiError';
import { NetworkUnavailableError } from '../../network/networkErrors';
import { press, settle } from '../../testing';
import { ContactLine } from './ContactLine';
import { PayoutFields } from './PayoutFields';

const sendCode = jest.fn();
const verify = jest.fn();
beforeEach(() => {
  resetDevice();
  sendCode.mockReset().mockResolvedValue({ resendAfterSeconds: 0 });
  verify.mockReset().mockResolvedValue(undefined);
});

const line = (props: Partial<ComponentProps<typeof ContactLine>>) =>
  render(
    <ContactLine channel="EMAIL" label="Email" value="" sendCode={sendCode} verify={verify} testID="line" {...props} />,
  );
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

describe('an e-mail address', () => {
  it('is verified however it is spelled', () => {
    line({ value: ' Grace@Example.com ', state: { value: 'grace@example.com', verified: true }, onChange: jest.fn() });
    screen.getByText('Verified');
    expect(screen.queryByText('Send code')).toBeNull();
  });

  it('gets a code, which counts only for the address that it was sent to, also after a look at the mail', async () => {
    line({ value: '' });
    type('Email', 'grace@example.com');
    await press(/^Send code/);
    screen.getByText('We sent a code to grace@example.com.');
    screen.unmount();
    line({ value: '' });
    await settle();
    type('Email', 'grace@example.co');
    expect(screen.queryByLabelText('Six-digit code')).toBeNull();
    type('Email', 'grace@example.com');
    type('Six-digit code', '123456');
    await settle();
    expect(verify).toHaveBeenCalledWith('EMAIL', 'grace@example.com', '123456');
  });

  it.each([
    ['no answer', new NetworkUnavailableError(undefined, true), /may have gone through/],
    ['no connection', new NetworkUnavailableError(), /You seem to be offline/],
    ['too many before it', new ApiError(429, 'Wait for 10 minutes.'), /Wait for 10 minutes/],
  ])('takes a code whose sending got %s, without calling it sent', async (_, failure, text) => {
    sendCode.mockRejectedValue(failure);
    line({ value: 'grace@example.com' });
    await press(/^Send code/);
    screen.getByText(text);
    screen.getByText('If a code arrives, enter it here.');
    expect(screen.queryByText(/we sent/i)).toBeNull();
    type('Six-digit code', '123456');
    await settle();
    expect(verify).toHaveBeenCalledTimes(1);
    expect(screen.queryByText(text)).toBeNull();
  });

  it('says so when no new code could be sent', async () => {
    line({ value: 'grace@example.com' });
    await press(/^Send code/);
    sendCode.mockRejectedValue(new TypeError('Network request failed'));
    await press('Resend code');
    expect(screen.queryByText('New code sent')).toBeNull();
    expect(screen.getAllByText(/You seem to be offline/)).not.toHaveLength(0);
  });
});

it('saves a phone number by itself only where no form does', async () => {
  const state = { value: '+256701234567', verified: false };
  const { unmount } = line({ channel: 'WHATSAPP', label: 'Phone', value: '+256 701 234 567', state });
  expect(screen.queryByText('Save number')).toBeNull();
  type('Phone', '0701234567');
  expect(screen.queryByText('Save number')).toBeNull();
  type('Phone', '0772345678');
  await press('Save number');
  expect(verify).toHaveBeenCalledWith('WHATSAPP', '0772345678', '');
  unmount();
  line({ channel: 'WHATSAPP', label: 'Phone', value: '0772345678', onChange: jest.fn() });
  expect(screen.queryByText('Save number')).toBeNull();
});

describe('a payout account', () => {
  const onAdd = jest.fn();
  const onRemove = jest.fn();
  const accounts = [{ id: 'p1', accountType: 'MOBILE_MONEY', provider: 'AIRTEL', msisdnMasked: '•••• 4567' } as const];
  const draw = (saved: ComponentProps<typeof PayoutFields>['accounts']) =>
    render(<PayoutFields required accounts={saved} onAdd={onAdd} onRemove={onRemove} />);

  it('sends only what is on screen, and keeps it after a failure', async () => {
    onAdd.mockRejectedValueOnce(Object.assign(new Error('This number is not registered.'), { status: 400 }));
    draw([]);
    fireEvent.press(screen.getByText('Bank account (where enabled)'));
    type('Account holder name', 'Ruth Akello');
    fireEvent.press(screen.getByText('MTN Mobile Money'));
    type('Mobile money number', '0701234566');
    screen.getByText('This looks like an Airtel number. Check the network above.');
    fireEvent.press(screen.getByText('Airtel Money'));
    expect(screen.queryByText(/^This looks like/)).toBeNull();
    await press('Add payout account');
    screen.getByText('This number is not registered.');
    type('Mobile money number', '0701234567');
    expect(screen.queryByText('This number is not registered.')).toBeNull();
    await press('Add payout account');
    const account = { accountType: 'MOBILE_MONEY', provider: 'AIRTEL', msisdn: '0701234567', accountHolderName: '' };
    expect(onAdd.mock.calls).toEqual([[{ ...account, msisdn: '0701234566' }], [account]]);
    expect(screen.queryByLabelText('Mobile money number')).toBeNull();
  });

  it('is removed once, whatever the number of taps', async () => {
    onRemove.mockReturnValue(new Promise(() => undefined));
    draw(accounts);
    const remove = screen.getByRole('button', { name: 'Remove: Airtel Money: •••• 4567' });
    fireEvent.press(remove);
    fireEvent.press(remove);
    await settle();
    expect(onRemove).toHaveBeenCalledTimes(1);
    expect(screen.queryByText('Add your payout account')).toBeNull();
  });
});
