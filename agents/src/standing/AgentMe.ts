export interface AgentApplication {
  workspace: 'COMMERCE' | 'MASTER';
  status: string;
  /** The form's fields, as they were last saved. */
  details: Record<string, unknown>;
  review_note?: string;
  version: number;
}

export interface MasterMembership {
  id: string;
  business: { id: string; legal_name: string };
}

/** The agent's standing: what the agent may work as, and what was applied for. */
export interface AgentMe {
  applications: AgentApplication[];
  commerce: { id: string } | null;
  /** "ACTIVE", "SUSPENDED", "REVOKED" or another word; absent counts as active. */
  commerceStatus?: string;
  master: MasterMembership[];
}
