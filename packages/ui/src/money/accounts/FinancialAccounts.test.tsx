import { resetDevice } from '@marevo/device/testing';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { NetworkUnavailableError } from '../../network/networkErrors';
import { settle } from '../../testing';
import { forgetSignIn } from '../../writes/perSignIn';
import type { FinancialAccount } from './FinancialAccount';
import { FinancialAccounts } from './FinancialAccounts';
import type { FinancialAccountsApi } from './FinancialAccountsApi';

const mtn: FinancialAccount = {
  id: 'a1',
  accountType: 'MOBILE_MONEY',
  provider: 'MTN',
  msisdn: '•••• 4567',
  isDefault: true,
};
const airtel = { ...mtn, id: 'a2', provider: 'AIRTEL', msisdn: '•••• 7654', isDefault: false };

let accounts: FinancialAccount[];
let owners = 0;
let api: jest.Mocked<Required<FinancialAccountsApi>>;

beforeEach(() => {
  resetDevice();
  accounts = [mtn];
  api = {
    owner: `person ${owners++}`,
    list: jest.fn(async () => accounts),
    add: jest.fn().mockResolvedValue({}),
    setDefault: jest.fn().mockResolvedValue({}),
    remove: jest.fn().mockResolvedValue({}),
    replace: jest.fn().mockResolvedValue({}),
    requestChangeCode: jest.fn(async () => ({ sentTo: 'g•••@example.com' })),
  };
});

async function show(props: Partial<ComponentProps<typeof FinancialAccounts>>) {
  render(<FinancialAccounts api={api} mode="payment" {...props} />);
  await act(async () => undefined);
}

const button = (name: string) => screen.getByRole('button', { name });
const press = (name: string) => act(async () => fireEvent.press(button(name)));
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const refused = (status: number) => Object.assign(new Error('Wrong code.'), { status });

it('reads the list after a lost answer, and does not offer to add the account again', async () => {
  await show({});
  fireEvent.press(screen.getByText('Airtel Money'));
  type('Phone number', '0701987654');
  api.add.mockImplementationOnce(async () => {
    accounts = [mtn, airtel];
    throw new Error('No connection');
  });
  await press('Add account');
  expect(screen.getByText('Airtel Money · •••• 7654')).toBeOnTheScreen();
  expect(screen.queryByText('No connection')).toBeNull();
  expect(screen.getByLabelText('Phone number')).toHaveProp('value', '');
});

it('takes the code whose sending got no answer, also as it was copied', async () => {
  await show({ mode: 'payout' });
  type('Phone number', '0701987654');
  fireEvent.press(screen.getByText('Airtel Money'));
  api.requestChangeCode.mockRejectedValueOnce(new NetworkUnavailableError());
  await press('Send code to my email');
  expect(screen.queryByText(/we sent/i)).toBeNull();
  screen.getByText('If a code arrives, enter it here.');
  type('Code from your email', ' 111 222 ');
  await press('Change payout account');
  expect(api.add.mock.calls).toMatchObject([[{ msisdn: '0701987654', code: '111222' }]]);
});

it('takes the code for the account that it was asked for, although the phone has ended the app meanwhile', async () => {
  await show({ mode: 'payout' });
  type('Phone number', '0701987654');
  await press('Send code to my email');
  type('Phone number', '0701987655');
  screen.unmount();
  // Only what the phone keeps is left.
  forgetSignIn();
  await show({ mode: 'payout' });
  await settle();
  screen.getByText(/^We sent a 6-digit code to g•••@example.com/);
  type('Code from your email', '111222');
  await press('Change payout account');
  expect(api.add.mock.calls).toMatchObject([[{ msisdn: '0701987655', code: '111222' }]]);

  // A code works once.
  screen.unmount();
  await show({ mode: 'payout' });
  await settle();
  expect(screen.queryByLabelText('Code from your email')).toBeNull();
});

it('tries again only once the list is known', async () => {
  await show({});
  type('Phone number', '0701987654');
  api.add.mockRejectedValueOnce(new Error('No connection'));
  api.list.mockRejectedValueOnce(new Error('No connection')).mockRejectedValueOnce(new Error('No connection'));
  await press('Add account');
  await press('Add account');
  expect(api.add).toHaveBeenCalledTimes(1);
  expect(screen.getByText(/may have gone through/)).toBeOnTheScreen();
  await press('Add account');
  expect(api.add).toHaveBeenCalledTimes(2);
});

it.each(['Add account', 'Check account again'])('says that a corrected number was not sent: %s', async (next) => {
  await show({});
  type('Phone number', '0772000111');
  api.add.mockImplementationOnce(async () => {
    accounts = [{ ...mtn, id: 'new', msisdn: '•••• 0111' }];
    api.list.mockRejectedValueOnce(new Error('No connection'));
    throw new Error('No connection');
  });
  await press('Add account');
  type('Phone number', '0772000222');
  await press(next);
  expect(screen.getByText(/^Your first try went through/)).toBeOnTheScreen();
  expect(screen.getByLabelText('Phone number')).toHaveProp('value', '0772000222');
  await press('Add account');
  expect(api.add.mock.calls).toMatchObject([[{ msisdn: '0772000111' }], [{ msisdn: '0772000222' }]]);
});

it('shows the accounts that arrive, although a later look has failed before', async () => {
  let answer: (list: FinancialAccount[]) => void = () => undefined;
  const busy = new Error('Busy.');
  const slow = new Promise<FinancialAccount[]>((resolve) => (answer = resolve));
  api.list.mockRejectedValueOnce(busy).mockReturnValueOnce(slow).mockRejectedValueOnce(busy);
  await show({});
  await press('Check account again');
  await press('Check account again');
  await act(async () => answer([mtn]));
  expect(screen.getByText('MTN MoMo · •••• 4567')).toBeOnTheScreen();
});

it('says below its field what keeps the code from being sent, once somebody has come that far', async () => {
  await show({ mode: 'payout' });
  fireEvent.press(screen.getByText('Bank account (where available)'));
  const hints = [
    /^Type the name of the bank/,
    /^Check the code/,
    /^Type the name on/,
    /^An account number/,
    /^This is not/,
  ];
  const shown = () => hints.map((hint) => screen.queryByText(hint) !== null);
  expect(shown()).toEqual([false, false, false, false, false]);
  type('Bank code (SWIFT/BIC)', 'ABCDKE2L');
  expect(shown()).toEqual([true, true, false, false, false]);
  type('Bank name', 'Lakeview');
  type('Bank code (SWIFT/BIC)', 'ABCDUG2L');
  type('Name on the account', 'Grace');
  type('Bank account number', '0140 1234 5678');
  type('Enter account number again', '0140 1234 567');
  expect(shown()).toEqual([false, false, false, false, true]);
  expect(button('Send code to my email')).toBeDisabled();
  type('Enter account number again', '014012345678');
  expect(shown()).toEqual([false, false, false, false, false]);
  expect(button('Send code to my email')).toBeEnabled();
});

it('questions a number that looks like one of another network, before money is sent there', async () => {
  await show({ mode: 'payout' });
  type('Phone number', '0701987654');
  screen.getByText('This looks like an Airtel number. Check the network above.');
  fireEvent.press(screen.getByText('Airtel Money'));
  expect(screen.queryByText(/^This looks like/)).toBeNull();
});

it('empties the code that was refused, and keeps one without an answer', async () => {
  await show({ mode: 'payout' });
  type('Phone number', '0701987654');
  await press('Send code to my email');
  type('Code from your email', '999999');
  api.add.mockRejectedValueOnce(new NetworkUnavailableError()).mockRejectedValueOnce(refused(422));
  for (const kept of ['999999', '']) {
    await press('Change payout account');
    expect(screen.getByLabelText('Code from your email')).toHaveProp('value', kept);
  }
});

it('runs one action at a time, and removes only after a question', async () => {
  accounts = [mtn, airtel];
  await show({});
  const prefer = button('Use this number');
  await act(async () => {
    fireEvent.press(prefer);
    fireEvent.press(prefer);
  });
  expect(api.setDefault.mock.calls).toEqual([['a2']]);

  await act(async () => fireEvent.press(screen.getByTestId('financial-account-remove-a2')));
  expect(screen.getByText(/^Airtel Money · •••• 7654 will no longer be offered/)).toBeOnTheScreen();
  expect(api.remove).not.toHaveBeenCalled();
});

it('gives the new number to the account that it was typed for', async () => {
  accounts = [mtn, airtel];
  await show({});
  fireEvent.press(screen.getByTestId('financial-account-change-a2'));
  type('New Mobile Money number', '0772345678');
  screen.getByText('This looks like an MTN number. Add it below as a new one.');
  type('New Mobile Money number', '0701987000');
  await press('Save new number');
  const number = { accountType: 'MOBILE_MONEY', provider: 'AIRTEL', msisdn: '0701987000' };
  expect(api.replace.mock.calls).toEqual([['a2', number]]);
});

it('changes the payout account only with a code for these details', async () => {
  await show({ mode: 'payout', simplifiedPayout: true });
  expect(screen.queryByRole('button', { name: 'Remove' })).toBeNull();
  await press('Change where I receive money');
  type('Phone number', '0701987654');
  await press('Send code to my email');
  type('Code from your email', '123456');
  expect(button('Change payout account')).toBeEnabled();
  type('Phone number', '0701987655');
  expect(screen.queryByLabelText('Code from your email')).toBeNull();
  expect(button('Change payout account')).toBeDisabled();

  await press('Send code to my email');
  type('Code from your email', '654321');
  api.add.mockRejectedValueOnce(refused(422));
  await press('Change payout account');
  expect(screen.getByText('Wrong code.')).toBeOnTheScreen();
  expect(screen.queryByLabelText('Phone number')).toBeNull();

  await press('Check account again');
  await press('Send code to my email');
  type('Code from your email', '111222');
  await press('Change payout account');
  expect(api.add).toHaveBeenLastCalledWith({
    accountType: 'MOBILE_MONEY',
    provider: 'MTN',
    msisdn: '0701987655',
    code: '111222',
  });
  expect(button('Change where I receive money')).toBeEnabled();
  expect(screen.getByText('Account saved.')).toBeOnTheScreen();
});

describe('who comes back to change their payout account', () => {
  const after = { ...mtn, id: 'a3', msisdn: '•••• 4999' };
  const askForCode = async () => {
    await show({ mode: 'payout' });
    type('Phone number', '0701234999');
    await press('Send code to my email');
  };
  const expectNew = () => {
    expect(screen.getByText('MTN MoMo · •••• 4999')).toBeOnTheScreen();
    expect(screen.queryByText('MTN MoMo · •••• 4567')).toBeNull();
  };

  it('sees the new one once it is saved, which was on its way when they left', async () => {
    let answer: (_: unknown) => void = () => undefined;
    api.add.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
    await askForCode();
    type('Code from your email', '123456');
    await press('Change payout account');
    screen.unmount();
    await show({ mode: 'payout' });
    accounts = [after];
    await act(async () => answer({}));
    expectNew();
  });

  it('sees the new one, also when the list of before comes late', async () => {
    await askForCode();
    screen.unmount();
    let answer: (list: FinancialAccount[]) => void = () => undefined;
    api.list.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
    api.add.mockImplementationOnce(async () => {
      accounts = [after];
    });
    await show({ mode: 'payout' });
    await settle();
    type('Code from your email', '123456');
    await press('Add payout account');
    expectNew();
    await act(async () => answer([mtn]));
    expectNew();
  });
});

it('folds the form for another payout account, unless somebody needs it or is busy with it', async () => {
  const open = () => show({ mode: 'payout', folds: true });
  const number = () => screen.queryByLabelText('Phone number');
  let answer: (list: FinancialAccount[]) => void = () => undefined;
  api.list.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  await open();
  expect(number()).toBeNull();
  await act(async () => answer([]));
  expect(number()).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Cancel' })).toBeNull();

  screen.unmount();
  await open();
  expect(number()).toBeNull();
  await press('Change where money goes');
  fireEvent.press(screen.getByText('Airtel Money'));
  screen.unmount();
  await open();
  // A chosen network alone is no work that could be lost.
  expect(number()).toBeNull();
  await press('Change where money goes');
  type('Phone number', '0701987654');
  await press('Send code to my email');
  screen.unmount();
  // The phone has ended the app while its user read their e-mails.
  forgetSignIn();
  await open();
  await settle();
  expect(number()).toHaveProp('value', '0701987654');
  type('Phone number', '');
  expect(number()).toBeOnTheScreen();
  await press('Cancel');
  expect(number()).toBeNull();
});

it('takes the failure of a code along when the form is cancelled', async () => {
  await show({ mode: 'payout', folds: true });
  await press('Change where money goes');
  type('Phone number', '0701987654');
  api.requestChangeCode.mockRejectedValueOnce(refused(422));
  await press('Send code to my email');
  screen.getByText('Wrong code.');
  await press('Cancel');
  expect(screen.queryByText('Wrong code.')).toBeNull();
});

it('keeps the form of an account that may be saved open until the accounts are read', async () => {
  const lost = new NetworkUnavailableError(undefined, true);
  await show({ mode: 'payout', folds: true });
  await press('Change where money goes');
  type('Phone number', '0701987654');
  await press('Send code to my email');
  type('Code from your email', '111222');
  api.add.mockRejectedValueOnce(lost);
  api.list.mockRejectedValueOnce(lost).mockRejectedValueOnce(lost);
  await press('Change payout account');
  for (let look = 0; look < 2; look++) {
    expect(screen.queryByRole('button', { name: 'Cancel' })).toBeNull();
    await press('Check account again');
  }
  await press('Cancel');
  expect(screen.queryByLabelText('Phone number')).toBeNull();
});

it('shows on the tapped button that it works', async () => {
  const silence = new Promise<never>(() => undefined);
  await show({ mode: 'payout' });
  type('Phone number', '0701987654');
  api.requestChangeCode.mockReturnValueOnce(silence);
  await press('Send code to my email');
  expect(button('Send code to my email')).toBeBusy();
  expect(button('Change payout account')).not.toBeBusy();
  screen.unmount();

  await show({ api: { ...api, owner: 'somebody else' } });
  type('Phone number', '0701987654');
  api.add.mockReturnValueOnce(silence);
  await press('Add account');
  expect(button('Add account')).toBeBusy();
});

it('drops the accounts of an earlier client', async () => {
  let answer: (list: FinancialAccount[]) => void = () => undefined;
  const slow = new Promise<FinancialAccount[]>((resolve) => {
    answer = resolve;
  });
  await show({ api: { ...api, list: () => slow } });
  screen.rerender(<FinancialAccounts api={{ ...api, list: async () => [airtel] }} mode="payment" />);
  await act(async () => answer([mtn]));
  expect(screen.getByText('Airtel Money · •••• 7654')).toBeOnTheScreen();
  expect(screen.queryByText('MTN MoMo · •••• 4567')).toBeNull();
});

it('shows the accounts of the next client, although a change for the earlier one ends while they are read', async () => {
  let endChange: () => void = () => undefined;
  let answer: (list: FinancialAccount[]) => void = () => undefined;
  api.add.mockReturnValueOnce(new Promise<void>((resolve) => (endChange = resolve)));
  await show({});
  type('Phone number', '0701987654');
  await press('Add account');
  const list = () => new Promise<FinancialAccount[]>((resolve) => (answer = resolve));
  screen.rerender(<FinancialAccounts api={{ ...api, owner: 'next person', list }} mode="payment" />);
  await act(async () => endChange());
  await act(async () => answer([airtel]));
  expect(screen.getByText('Airtel Money · •••• 7654')).toBeOnTheScreen();
});

it('shows what another page has changed, and nothing less while it is read or after that has failed', async () => {
  await show({ isInFront: false });
  accounts = [mtn, airtel];
  const comeBack = async () => {
    screen.rerender(<FinancialAccounts api={api} mode="payment" isInFront={false} />);
    screen.rerender(<FinancialAccounts api={api} mode="payment" isInFront />);
    screen.getByText('MTN MoMo · •••• 4567');
    await act(async () => undefined);
  };
  await comeBack();
  screen.getByText('Airtel Money · •••• 7654');
  api.list.mockRejectedValueOnce(new NetworkUnavailableError());
  await comeBack();
  screen.getByText('Airtel Money · •••• 7654');
});
