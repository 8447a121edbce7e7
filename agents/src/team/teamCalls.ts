import { path, query } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import { queryOptions } from '@tanstack/react-query';
import { request } from '../session/request';
import { workspacePath } from '../standing/workspaceChoice';

export interface NetworkAgent {
  id: string;
  name: string;
  ward: { name: string };
  /** "ACTIVE", "REVOKED" or another word. */
  status: string;
}

interface AgentNetworkPage {
  /** Counts the agents of the whole business, not of this page. */
  counts: { active: number; suspended: number };
  agents: NetworkAgent[];
  next?: string;
}

export interface Territory {
  ward: { ward_id: string; name: string };
  /** Collection points that work there. */
  operationalPudoCount: number;
  activeCommerceAgentCount: number;
}

interface TerritoryReport {
  legal_name: string;
  territories: Territory[];
}

const pathOf = (businessId: string) => workspacePath({ workspace: 'MASTER', businessId });

export const agentNetworkQuery = (businessId: string, cursor?: string) =>
  queryOptions({
    queryKey: ['agent-network', businessId, cursor],
    queryFn: () => request<AgentNetworkPage>(`${pathOf(businessId)}/agents${query({ after: cursor })}`),
  });

export const territoriesQuery = (businessId: string) =>
  queryOptions({
    queryKey: ['agent-territories', businessId],
    queryFn: () => request<TerritoryReport>(`${pathOf(businessId)}/territories`),
  });

/** Returns the chat's thread, which the server makes at the first call. */
export async function openAgentChat(businessId: string, agentId: string): Promise<string> {
  const chat = pathOf(businessId) + path`/agents/${agentId}/chat`;
  return (await withRecord(request<{ thread_id: string }>(chat, { method: 'POST' }))).thread_id;
}
