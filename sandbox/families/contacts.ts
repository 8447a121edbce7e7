import { type Account, accountsIn } from '../records/account';
import { newId } from '../records/newId';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { checkCode, sendCode } from '../services/oneTimeCode';
import { phoneNumber } from '../services/phoneNumber';
import { shopperOf } from '../services/shopping/shopperOf';
import { noteEvent, signOutOthers } from '../services/signIn';

/** An address that no account uses yet, or a refusal. */
function freeEmail(world: World, value: unknown): string {
  const email = text(value).toLowerCase();
  if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email)) {
    throw new Refusal(400, 'Enter a valid email address.', { field: 'value' });
  }
  const addresses = accountsIn(world).flatMap((one) => [one.email, ...one.extraContacts.map((c) => c.destination)]);
  if (addresses.includes(email)) {
    throw new Refusal(409, 'This email address belongs to a Marevo account already.', { field: 'value' });
  }
  return email;
}

const purpose = (account: Account, use: 'change' | 'add', email: string) => `${use} ${email} of ${account.id}`;

export const family: Family = {
  base: '/auth/marevo/security',
  signedIn: {
    'POST /contact/send-code': ({ world, body }, { account }) => {
      const to = freeEmail(world, body.value);
      return sendCode(world, purpose(account, 'change', to), { channel: 'EMAIL', to });
    },
    'POST /contact/confirm': ({ world, body }, { account, session }) => {
      if (body.channel === 'WHATSAPP') {
        const typed = text(body.value);
        const event = !typed ? 'WHATSAPP_REMOVED' : account.phoneNumber ? 'WHATSAPP_CHANGED' : 'WHATSAPP_ADDED';
        account.phoneNumber = typed ? phoneNumber(typed, 'value') : null;
        const customer = account.actors.find(({ type }) => type === 'CUSTOMER');
        // The next payment is asked for there.
        if (customer && account.phoneNumber) shopperOf(world, customer.id).phone = account.phoneNumber;
        noteEvent(world, account, event, session);
        return;
      }
      const email = freeEmail(world, body.value);
      checkCode(world, purpose(account, 'change', email), body.code);
      account.email = email;
      signOutOthers(world, session);
      noteEvent(world, account, 'EMAIL_CHANGED', session);
    },

    'POST /contacts/send-code': ({ world, body }, { account }) => {
      const to = freeEmail(world, body.value);
      return sendCode(world, purpose(account, 'add', to), { channel: 'EMAIL', to });
    },
    'POST /contacts': ({ world, body }, { account, session }) => {
      const email = freeEmail(world, body.value);
      checkCode(world, purpose(account, 'add', email), body.code);
      account.extraContacts.push({ id: newId('contact'), channel: 'EMAIL', destination: email });
      noteEvent(world, account, 'EMAIL_ADDED', session);
    },
    'DELETE /contacts/:id': ({ world, params }, { account, session }) => {
      const index = account.extraContacts.findIndex(({ id }) => id === params.id);
      if (index < 0) throw new Refusal(404, 'This address is removed already.');
      account.extraContacts.splice(index, 1);
      noteEvent(world, account, 'EMAIL_REMOVED', session);
    },
  },
};
