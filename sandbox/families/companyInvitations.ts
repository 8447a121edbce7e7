import { companyInvitationsIn } from '../records/companyInvitation';
import type { Call, Family, SignedIn, SignedInRoutes } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { admitPartner } from '../services/partners/partnerKinds';

/** The kinds of company that invite people, each with the app that these people then use. */
const APPS = { company: 'MERCHANT', 'pudo-company': 'PARTNER_ORG_USER', 'delivery-company': 'RIDER' } as const;

function routes(from: keyof typeof APPS): SignedInRoutes {
  const path = `/${from}-invitations` as const;
  const answered = ({ world, params }: Call, { account }: SignedIn) => {
    const all = companyInvitationsIn(world);
    const index = all.findIndex(
      (one) => one.from === from && one.accountId === account.id && one.invitation.memberId === params.id,
    );
    if (index < 0) throw new Refusal(404, 'This invitation is no longer open.');
    all.splice(index, 1);
  };
  return {
    [`GET ${path}`]: ({ world }: Call, { account }: SignedIn) =>
      companyInvitationsIn(world)
        .filter((one) => one.from === from && one.accountId === account.id)
        .map(({ invitation }) => invitation),
    [`POST ${path}/:id/accept`]: (call: Call, who: SignedIn) => {
      answered(call, who);
      admitPartner(who.account, APPS[from]);
    },
    [`POST ${path}/:id/decline`]: answered,
  };
}

export const family: Family = {
  base: '/auth/marevo',
  signedIn: { ...routes('company'), ...routes('pudo-company'), ...routes('delivery-company') },
};
