import { account, accountsIn } from '../records/account';
import { googlePeopleIn, googlePerson } from '../records/googlePerson';
import { newId } from '../records/newId';
import type { Situation } from '../server/Family';

export const situation: Situation = {
  name: "another app's account",
  start: (world) => {
    const person = { name: 'Aisha Nalubega', email: 'aisha.nalubega@example.com' };
    googlePeopleIn(world).push(googlePerson({ ...person, hint: 'A customer, not an agent' }));
    accountsIn(world).push(
      account({
        fullName: person.name,
        email: person.email,
        actors: [{ type: 'CUSTOMER', id: newId('customer') }],
      }),
    );
  },
};
