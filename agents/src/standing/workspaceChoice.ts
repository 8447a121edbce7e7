import { path } from '@marevo/ui/client';
import type { AgentMe, MasterMembership } from './AgentMe';

export type WorkspaceChoice = { workspace: 'COMMERCE'; businessId: null } | { workspace: 'MASTER'; businessId: string };

export const COMMERCE: WorkspaceChoice = { workspace: 'COMMERCE', businessId: null };

export const masterChoice = ({ business }: MasterMembership): WorkspaceChoice => ({
  workspace: 'MASTER',
  businessId: business.id,
});

export function membershipOf(me: AgentMe, choice: WorkspaceChoice): MasterMembership | undefined {
  return me.master.find(({ business }) => business.id === choice.businessId);
}

/** Whether the agent may work as a commerce agent now; a membership can be suspended. */
export const isActiveAgent = ({ commerce, commerceStatus }: AgentMe): boolean =>
  Boolean(commerce) && (!commerceStatus || commerceStatus === 'ACTIVE');

/**
 * The workspace that opens: the requested one if the agent still has it, otherwise commerce, otherwise the first
 * business.
 */
export function availableWorkspace(me: AgentMe, requested?: WorkspaceChoice): WorkspaceChoice | undefined {
  if (requested?.workspace === 'MASTER' && membershipOf(me, requested)) return requested;
  if (isActiveAgent(me)) return COMMERCE;
  return me.master[0] && masterChoice(me.master[0]);
}

/** Identity of an open workspace: when it changes, everything of the old one is dropped. */
export function workspaceKey(me: AgentMe, choice: WorkspaceChoice): string {
  if (choice.workspace === 'COMMERCE') return `agent:${me.commerce?.id}`;
  return `master:${membershipOf(me, choice)?.id}:${choice.businessId}`;
}

/** Beginning of the workspace's own paths. */
export function workspacePath(choice: WorkspaceChoice): string {
  if (choice.workspace === 'COMMERCE') return '/agents/commerce';
  return path`/agents/master/${choice.businessId}`;
}
