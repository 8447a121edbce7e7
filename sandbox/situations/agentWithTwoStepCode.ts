import { account, accountsIn } from '../records/account';
import { googlePeopleIn, googlePerson } from '../records/googlePerson';
import type { Situation } from '../server/Family';

export const situation: Situation = {
  name: 'agent with two-step code',
  start: (world) => {
    const person = { name: 'Joseph Okello', email: 'joseph.okello@example.com' };
    googlePeopleIn(world).push(googlePerson({ ...person, hint: 'An agent with a two-step code' }));
    accountsIn(world).push(account({ fullName: person.name, email: person.email, twoStep: true }));
  },
};
