import { stateOf } from '../server/World';

/** An account's request to work as a commerce agent or as a master agent. */
export interface AgentApplication {
  accountId: string;
  workspace: 'COMMERCE' | 'MASTER';
  status: 'DRAFT' | 'SUBMITTED' | 'RETURNED' | 'REJECTED' | 'APPROVED';
  details: Record<string, unknown>;
  review_note?: string;
  version: number;
}

export const agentApplicationsIn = stateOf<AgentApplication[]>(() => []);

export function agentApplication(fields: Partial<AgentApplication> = {}): AgentApplication {
  return { accountId: 'account', workspace: 'COMMERCE', status: 'DRAFT', details: {}, version: 1, ...fields };
}
