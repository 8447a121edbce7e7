/*
 * Decides whether an account may send a given text. Restrictions are kept per world by account id;
 * checkMessage looks at them first and at the text second, and throws on either.
 */
import { randomUUID } from 'node:crypto';
import type { Account } from '../../records/account';
import { Refusal } from '../../server/Refusal';
import { stateOf, type World } from '../../server/World';

/**
 * An e-mail address, or nine or more digits with at most one space or hyphen after each: "0772 123
 * 456" matches, "5,000" does not. A g flag would make test() remember its position between
 * messages.
 */
const CONTACT_DETAILS = /[\w.+-]+@[\w-]+\.\w+|(\+?\d[\s-]?){9,}/;

interface Restriction {
  id: string;
  message: string;
}

/** Who may not write at present, by account. */
const restrictionsIn = stateOf(() => new Map<string, Restriction>());

export function restrictMessaging(world: World, { id }: Account, message: string): void {
  restrictionsIn(world).set(id, { id: randomUUID(), message });
}

export function allowMessaging(world: World, { id }: Account): void {
  restrictionsIn(world).delete(id);
}

/** Refuses what the messaging rules forbid, in the form that clients read as final. */
export function checkMessage(
  world: World,
  { id }: Account,
  { body, guarded }: { body: string; guarded: boolean },
): void {
  // Holds in every thread, while the search for contact details below runs only in guarded ones.
  const restriction = restrictionsIn(world).get(id);
  if (restriction) {
    const details = { reason: 'MESSAGING_RESTRICTED', error: restriction.message, restriction_id: restriction.id };
    throw new Refusal(403, restriction.message, details);
  }
  if (guarded && CONTACT_DETAILS.test(body)) {
    const message = 'This message was not sent: it holds a phone number or an e-mail address.';
    throw new Refusal(422, message, { reason: 'MESSAGE_NOT_SENT', error: message, incident_id: randomUUID() });
  }
}
