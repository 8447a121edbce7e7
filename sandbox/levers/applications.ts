/*
 * Decides a submitted application of an agent. The word in the call becomes a status, the first
 * application that fits takes it, and an approval then admits the account to the workspace it
 * asked for.
 */
import { type AgentApplication, agentApplicationsIn } from '../records/agentApplication';
import { business, businessesIn } from '../records/business';
import type { OpenRoutes } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { admitAgent, admitMasterAgent } from '../services/agency';
import { accountOf } from '../services/signIn';

/**
 * The keys are the words a caller may send and the values are what gets stored. An unknown word
 * finds nothing here and is answered with 400.
 */
const DECISIONS: Record<string, AgentApplication['status']> = {
  APPROVE: 'APPROVED',
  RETURN: 'RETURNED',
  REJECT: 'REJECTED',
};

function admit(world: World, { accountId, workspace, details }: AgentApplication): void {
  const account = accountOf(world, accountId);
  if (workspace === 'COMMERCE') {
    admitAgent(world, account, { businessId: businessesIn(world)[0]?.id });
    return;
  }
  // The cast checks nothing: details.wardIds has to be an array by now, or map throws. Each ward
  // starts with 0 collection points.
  const wardIds = details.wardIds as string[];
  const wards = wardIds.map((wardId) => ({ wardId, collectionPoints: 0 }));
  admitMasterAgent(world, account, business({ legalName: text(details.legalName), wards }));
}

export const levers: OpenRoutes = {
  // The office's verdict on an application that waits for one.
  'POST /decide-application': ({ world, body }) => {
    const status = DECISIONS[text(body.decision) || 'APPROVE'];
    if (!status) throw new Refusal(400, `A decision is one of ${Object.keys(DECISIONS).join(', ')}.`);
    const application = agentApplicationsIn(world).find(
      (one) =>
        one.status === 'SUBMITTED' &&
        (!body.workspace || one.workspace === body.workspace) &&
        (!body.account || one.accountId === body.account),
    );
    if (!application) throw new Refusal(404, 'No application waits for a decision.');
    Object.assign(application, { status, review_note: text(body.note) || undefined, version: application.version + 1 });
    // Only SUBMITTED applications are searched, and the status has just changed, so a second call
    // cannot admit the same application again.
    if (status === 'APPROVED') admit(world, application);
  },
};
