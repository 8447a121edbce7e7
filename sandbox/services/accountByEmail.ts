import { type Account, accountsIn } from '../records/account';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';

/** The account whose e-mail address a lever names; the world's first account if it names none. */
export function accountByEmail(world: World, email: unknown): Account {
  const found = accountsIn(world).find((one) => !text(email) || one.email === email);
  if (!found) throw new Refusal(404, 'This world has no such account.');
  return found;
}
