import { type Account, account, accountsIn } from '../records/account';
import { googlePeopleIn, googlePerson } from '../records/googlePerson';
import type { World } from '../server/World';

/** Somebody who has an account and can sign in to it with Google; `hint` says who it is on Google's page. */
export function addPerson(world: World, hint: string, fields: Partial<Account> = {}): Account {
  const person = account(fields);
  googlePeopleIn(world).push(googlePerson({ name: person.fullName, email: person.email, hint }));
  accountsIn(world).push(person);
  return person;
}
