import { type Account, account, accountsIn } from '../records/account';
import { agentCustomersIn } from '../records/agentCustomer';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { phoneNumber } from '../services/phoneNumber';
import { openSession } from '../services/signIn';

/** A customer from an agent's list gets an account with the first sign-in. */
function customerAccount(world: World, phone: string): Account {
  const known = accountsIn(world).find(
    (one) => one.phoneNumber === phone && one.actors.some(({ type }) => type === 'CUSTOMER'),
  );
  if (known) return known;
  const listed = agentCustomersIn(world).find((one) => one.phone === phone);
  if (!listed) throw new Refusal(404, 'No customer has this phone number.');
  const added = account({
    fullName: listed.name,
    email: `${listed.customerId}@example.com`,
    phoneNumber: phone,
    google: null,
    actors: [{ type: 'CUSTOMER', id: listed.customerId }],
  });
  accountsIn(world).push(added);
  return added;
}

/** For development builds: a customer signs in with the phone number alone. */
export const family: Family = {
  base: '/auth/dev-login',
  open: {
    'POST /': ({ world, body }) => {
      if (body.actorType !== 'CUSTOMER') throw new Refusal(400, 'Only customers sign in like this.');
      const phone = phoneNumber(text(body.phone), 'phone');
      return openSession(world, customerAccount(world, phone), { app: 'CUSTOMER', device: {} });
    },
  },
};
