import { fireEvent, render, screen, waitFor, within } from '@testing-library/react-native';
import { ManageUsers } from './ManageUsers';
import type { ManagedUser } from './manageUsersApi';

const user = (id: string, change: Partial<ManagedUser> = {}): ManagedUser => ({
  id,
  name: `User ${id}`,
  phone: '+256701234567',
  role: 'CASHIER',
  status: 'ACTIVE',
  ...change,
});
const roles = [
  { value: 'CASHIER', label: 'Cashier' },
  { value: 'MANAGER', label: 'Manager' },
];

function show(users: ManagedUser[]) {
  const api = {
    list: jest.fn(async () => users),
    add: jest.fn(async () => undefined),
    update: jest.fn(async () => undefined),
    remove: jest.fn(async () => undefined),
  };
  render(<ManageUsers api={api} roles={roles} defaultRole="CASHIER" currentUserId="me" />);
  return api;
}
const card = async (id: string) => within(await screen.findByTestId(`manage-users-row-${id}`));
const nameField = () => screen.getByLabelText('Name');

test('each user gets the actions that fit', async () => {
  const api = show([user('me', { role: 'OWNER' }), user('a'), user('b', { status: 'BLOCKED' })]);
  const me = await card('me');
  expect(me.getByText('You')).toBeOnTheScreen();
  expect(me.getByText('OWNER')).toBeOnTheScreen();
  expect(me.queryByText(/Suspend|Remove/)).toBeNull();

  const active = await card('a');
  fireEvent.press(active.getByText('Suspend'));
  fireEvent.press(active.getByText('Remove'));
  await waitFor(() => expect(api.list).toHaveBeenCalledTimes(2));
  expect(api.remove).not.toHaveBeenCalled();
  await waitFor(() => expect(screen.getByText('Reactivate')).toBeEnabled());
  fireEvent.press(screen.getByText('Reactivate'));
  await waitFor(() => expect(api.list).toHaveBeenCalledTimes(3));
  expect(api.update.mock.calls).toEqual([
    ['a', { status: 'SUSPENDED' }],
    ['b', { status: 'ACTIVE' }],
  ]);
});

test('a failed change keeps the form and the list, and its message until a list arrives', async () => {
  const api = show([user('a')]);
  await card('a');
  fireEvent.changeText(nameField(), '  ');
  fireEvent.changeText(screen.getByLabelText('Phone number'), ' 0701 234 567 ');
  expect(screen.getByText('Add user')).toBeDisabled();
  fireEvent.changeText(nameField(), ' Grace ');
  api.add.mockRejectedValueOnce(new Error('This number is taken.'));
  fireEvent.press(screen.getByText('Add user'));
  expect(await screen.findByText('This number is taken.')).toBeOnTheScreen();
  expect(nameField()).toHaveDisplayValue(' Grace ');
  expect(api.list).toHaveBeenCalledTimes(1);

  await waitFor(() => expect(screen.getByText('Add user')).toBeEnabled());
  fireEvent.press(screen.getByText('Add user'));
  await waitFor(() => expect(screen.queryByText('This number is taken.')).not.toBeOnTheScreen());
  expect(api.add).toHaveBeenLastCalledWith({ name: 'Grace', phone: '0701 234 567', role: 'CASHIER' });
  expect(nameField()).toHaveDisplayValue('');
});
