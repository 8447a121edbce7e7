import { account, accountsIn } from '../records/account';
import { googlePeopleIn, googlePerson } from '../records/googlePerson';
import type { Situation } from '../server/Family';

export const situation: Situation = {
  name: 'agent',
  start: (world) => {
    googlePeopleIn(world).push(googlePerson());
    accountsIn(world).push(account());
  },
};
