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
  /** Of the whole business, not of this page. */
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
    queryFn: () => {
      const after = cursor ? `?after=${encodeURIComponent(cursor)}` : '';
      return request<AgentNetworkPage>(`${pathOf(businessId)}/agents${after}`);
    },
  });

export const territoriesQuery = (businessId: string) =>
  queryOptions({
    queryKey: ['agent-territories', businessId],
    queryFn: () => request<TerritoryReport>(`${pathOf(businessId)}/territories`),
  });

/** Answers the thread, which is made at the first call. */
export async function openAgentChat(businessId: string, agentId: string): Promise<string> {
  const path = `${pathOf(businessId)}/agents/${encodeURIComponent(agentId)}/chat`;
  return (await withRecord(request<{ thread_id: string }>(path, { method: 'POST' }))).thread_id;
}
