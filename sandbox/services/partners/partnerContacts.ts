import type { Call } from '../../server/Family';
import { text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import { checkCode, sendCode } from '../oneTimeCode';
import { phoneNumber } from '../phoneNumber';

type Contacts = Record<'email' | 'whatsapp', { value: string; verified: boolean } | null>;

const purposeOf = ({ body }: Call, owner: string) => JSON.stringify([owner, text(body.value).toLowerCase()]);

/** Sends a code to a new e-mail address of the owner. */
export function sendContactCode(call: Call, owner: string) {
  const to = text(call.body.value);
  if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(to)) throw new Refusal(400, 'Enter a valid e-mail address.');
  return sendCode(call.world, purposeOf(call, owner), { channel: 'EMAIL', to });
}

/** Takes a new contact over: an e-mail address with its code, a phone number as it is. */
export function storeContact(call: Call, owner: string, contacts: Contacts): void {
  const value = text(call.body.value);
  if (call.body.channel === 'WHATSAPP') {
    contacts.whatsapp = value ? { value: phoneNumber(value, 'value'), verified: false } : null;
    return;
  }
  checkCode(call.world, purposeOf(call, owner), call.body.code);
  contacts.email = { value, verified: true };
}
