import { type Account, account, accountsIn } from '../records/account';
import { agentCustomersIn } from '../records/agentCustomer';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { phoneNumber } from '../services/phoneNumber';
import { openSession } from '../services/signIn';

type ActorType = 'CUSTOMER' | 'MERCHANT';

/** The account of a customer from an agent's list, or of the customer's business. The first sign-in creates it. */
function customerAccount(world: World, phone: string, actor: ActorType): Account {
  const known = accountsIn(world).find(
    (one) => one.phoneNumber === phone && one.actors.some(({ type }) => type === actor),
  );
  if (known) return known;
  const listed = agentCustomersIn(world).find((one) => one.phone === phone);
  if (!listed) throw new Refusal(404, 'No customer has this phone number.');
  const added = account({
    fullName: listed.name,
    // Made from the phone number, so that it is equally wide for everybody.
    email: `${phone.slice(1)}@${actor === 'MERCHANT' ? 'business.' : ''}example.com`,
    phoneNumber: phone,
    google: null,
    actors: [{ type: actor, id: listed.customerId }],
  });
  accountsIn(world).push(added);
  return added;
}

/** For development builds: customers sign in with the phone number alone, to the shop or to their own business. */
export const family: Family = {
  base: '/auth/dev-login',
  open: {
    'POST /': ({ world, body }) => {
      const { actorType } = body;
      if (actorType !== 'CUSTOMER' && actorType !== 'MERCHANT') {
        throw new Refusal(400, 'Only customers sign in like this.');
      }
      const phone = phoneNumber(text(body.phone), 'phone');
      return openSession(world, customerAccount(world, phone, actorType), { app: actorType, device: {} });
    },
  },
};
