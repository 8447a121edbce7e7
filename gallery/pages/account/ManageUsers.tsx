/*
 * Runs the user list against an in-memory API, so adding and changing users works without a
 * server. Page shows it twice: with the sample users, and with an API whose list always rejects.
 * The component gets its data through the api prop alone, and the changes are lost on a reload.
 */
import { type ManagedUser, ManageUsers, type ManageUsersApi } from '@marevo/ui';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

const ROLES = [
  { value: 'MANAGER', label: 'Shop manager' },
  { value: 'CASHIER', label: 'Cashier' },
];

const USERS: ManagedUser[] = [
  { id: 'grace', name: 'Grace Nakato', phone: '+256 701 234 567', role: 'MANAGER', status: 'ACTIVE' },
  {
    id: 'joseph',
    name: 'Joseph Ssemakula Okello-Nsubuga of the Kampala branch',
    phone: '+256 772 000 111',
    role: 'CASHIER',
    status: 'ACTIVE',
  },
  { id: 'aisha', name: 'Aisha Nalubega', phone: '+256 752 333 444', role: 'STOCK_KEEPER', status: 'SUSPENDED' },
];

/** Keeps the users for as long as the page is open. */
function sampleApi(): ManageUsersApi {
  // Starts from the shared USERS but is replaced with a new array on every change, never mutated,
  // so each call of sampleApi has its own list.
  let users = USERS;
  return {
    list: async () => users,
    add: async (user) => {
      // With three users the first addition gets the id user-3, the next user-4. The ids stay
      // unique because remove never shortens the list. The id and status come after the spread, so
      // they win over what the caller sent.
      users = [...users, { ...user, id: `user-${users.length}`, status: 'ACTIVE' }];
    },
    update: async (id, change) => {
      users = users.map((user) => (user.id === id ? { ...user, ...change } : user));
    },
    remove: async () => {
      throw new Error('This user has open orders. Suspend the user instead.');
    },
  };
}

const failing: ManageUsersApi = {
  ...sampleApi(),
  list: async () => {
    throw new TypeError('Failed to fetch');
  },
};

export function Page() {
  // Passes the function itself, so React calls it once, on the first render. Calling it on each
  // render would bring back the original users.
  const [api] = useState(sampleApi);
  return (
    <>
      <Sample name="Three users; removing one fails">
        <ManageUsers api={api} roles={ROLES} defaultRole="CASHIER" currentUserId="grace" />
      </Sample>
      <Sample name="The list can't be loaded">
        <ManageUsers api={failing} roles={ROLES} defaultRole="CASHIER" currentUserId="grace" />
      </Sample>
    </>
  );
}
