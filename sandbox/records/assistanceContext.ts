import { newId } from './newId';

/** Lets an agent act for one customer for a limited time. */
export interface AssistanceContext {
  id: string;
  membership_id: string;
  customer_id: string;
  expires_at: string;
}

export function assistanceContext(fields: Partial<AssistanceContext> = {}): AssistanceContext {
  return {
    id: newId('assistance'),
    membership_id: 'membership',
    customer_id: 'customer',
    expires_at: new Date(Date.now() + 30 * 60 * 1000).toISOString(),
    ...fields,
  };
}
