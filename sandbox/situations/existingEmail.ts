import { account, accountsIn } from '../records/account';
import { googlePeopleIn, googlePerson } from '../records/googlePerson';
import type { Situation } from '../server/Family';

export const situation: Situation = {
  name: 'existing e-mail',
  start: (world) => {
    const person = { name: 'Peter Mugisha', email: 'peter.mugisha@example.com' };
    googlePeopleIn(world).push(googlePerson({ ...person, hint: 'Has an account without Google' }));
    accountsIn(world).push(account({ fullName: person.name, email: person.email, google: null }));
  },
};
