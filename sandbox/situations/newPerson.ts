/*
 * Puts an invite code and a Google person, Sarah Namutebi, into the world, but adds no account for
 * her: signing up is left to do.
 */
import { googlePeopleIn, googlePerson } from '../records/googlePerson';
import { inviteCode, inviteCodesIn } from '../records/inviteCode';
import type { Situation } from '../server/Family';

export const situation: Situation = {
  name: 'new person',
  start: (world) => {
    inviteCodesIn(world).push(inviteCode());
    googlePeopleIn(world).push(
      googlePerson({
        name: 'Sarah Namutebi',
        email: 'sarah.namutebi@example.com',
        hint: 'New here: creates an account',
      }),
    );
  },
};
