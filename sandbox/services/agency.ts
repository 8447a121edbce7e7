/*
 * Gives accounts their roles in the agent programme and checks those roles when a call comes in.
 * Admission writes records into the world's lists, and the two lookups search the same lists, so
 * an account passes only after its records are there. A failed lookup throws a 403 and never
 * returns an empty result.
 */
import type { Account } from '../records/account';
import { type Business, businessesIn, masterAgentsIn } from '../records/business';
import { type CommerceAgent, commerceAgent, commerceAgentsIn } from '../records/commerceAgent';
import { invitationPartner, invitationPartnersIn } from '../records/invitationPartner';
import { inviteCode, inviteCodesIn } from '../records/inviteCode';
import { newId } from '../records/newId';
import type { Call, SignedIn } from '../server/Family';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';

/** Makes the account a commerce agent, who also invites people with a code of their own. */
export function admitAgent(world: World, account: Account, fields: Partial<CommerceAgent> = {}): CommerceAgent {
  // `fields` is spread last, so it can override even the account id and the name.
  const agent = commerceAgent({ accountId: account.id, name: account.fullName, ...fields });
  // The last word of the full name in capitals plus 24: "Jane Doe" gets DOE24.
  const code = `${account.fullName.split(' ').at(-1)?.toUpperCase()}24`;
  commerceAgentsIn(world).push(agent);
  inviteCodesIn(world).push(inviteCode({ code }));
  // Carries the same code as the invite code above; the two records must agree for the code to
  // lead back to this account.
  invitationPartnersIn(world).set(account.id, invitationPartner({ code }));
  return agent;
}

export function admitMasterAgent(world: World, account: Account, business: Business): void {
  businessesIn(world).push(business);
  // Both records are needed, since `ownBusiness` looks for the membership first and then for the
  // business itself.
  masterAgentsIn(world).push({ id: newId('membership'), accountId: account.id, businessId: business.id });
}

/** The caller as a commerce agent, or a refusal. */
export function activeAgent({ world }: Call, { account }: SignedIn): CommerceAgent {
  const agent = commerceAgentsIn(world).find(({ accountId }) => accountId === account.id);
  if (!agent) throw new Refusal(403, 'You are not a Marevo Agent yet.');
  if (agent.status !== 'ACTIVE') throw new Refusal(403, 'Your Agent account is not active.');
  return agent;
}

/** The business that the path names, if the caller is one of its master agents. */
export function ownBusiness({ world, params }: Call, { account }: SignedIn): Business {
  const mine = masterAgentsIn(world).some((one) => one.accountId === account.id && one.businessId === params.business);
  // Without a membership `found` is false, so a business that does not exist and one that belongs
  // to others give the same refusal.
  const found = mine && businessesIn(world).find(({ id }) => id === params.business);
  if (!found) throw new Refusal(403, 'You do not work for this business.');
  return found;
}
