import { stateOf } from '../server/World';
import { idOf } from './idOf';
import { newId } from './newId';

/** Somebody who shops for customers. */
export interface CommerceAgent {
  id: string;
  /** Left out for agents who are seen only in a master agent's list. */
  accountId?: string;
  name: string;
  wardId: string;
  status: 'ACTIVE' | 'SUSPENDED' | 'REVOKED';
  /** The business whose master agent looks after this agent. */
  businessId?: string;
}

export const commerceAgentsIn = stateOf<CommerceAgent[]>(() => []);

export function commerceAgent(fields: Partial<CommerceAgent> = {}): CommerceAgent {
  return { id: newId('membership'), name: 'Grace Nakato', wardId: idOf('wandegeya'), status: 'ACTIVE', ...fields };
}
