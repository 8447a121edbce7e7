/*
 * Builds on the world that holds Ruth Akello's account and gives this account four invitations
 * from three sorts of sender.
 */
import { companyInvitation, companyInvitationsIn } from '../records/companyInvitation';
import type { Situation } from '../server/Family';
import { accountByEmail } from '../services/accountByEmail';
import { situation as nobodyYet } from './nobodyYet';

export const situation: Situation = {
  name: 'invited by companies',
  start: (world) => {
    // Has to come first: it creates the account that is looked up by e-mail below.
    nobodyYet.start(world);
    const { id: accountId } = accountByEmail(world, 'ruth.akello@example.com');
    // The first invitation keeps the defaults of companyInvitation. The second has a long company
    // name and three merchants, so that a page has to cope with both.
    companyInvitationsIn(world).push(
      { accountId, from: 'company', invitation: companyInvitation() },
      {
        accountId,
        from: 'company',
        invitation: companyInvitation({
          company: 'Kasozi General Store and Wholesale Traders (Uganda) Limited',
          role: 'WORKER',
          merchants: ['Ntinda', 'Bukoto', 'Wandegeya'],
        }),
      },
      { accountId, from: 'pudo-company', invitation: companyInvitation({ company: 'Nakasero Parcels Ltd' }) },
      {
        accountId,
        from: 'delivery-company',
        invitation: companyInvitation({ company: 'Boda Express Ltd', role: 'DRIVER' }),
      },
    );
  },
};
