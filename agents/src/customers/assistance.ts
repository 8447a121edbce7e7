import type { AssistanceContext } from '@marevo/ui';
import { request } from '../session/request';

// A context is addressed by the agent's tab. One that is still ending would take the next one of its tab with it.
const ending = new Map<string, Promise<void>>();

/** Opens or renews the right to act for a customer. */
export async function openAssistance(tab: string, customerReference: string): Promise<AssistanceContext> {
  await ending.get(tab);
  return request<AssistanceContext>(`/agents/assistance/${tab}`, { method: 'PUT', body: { customerReference } });
}

/** Ends that right. A failure stays quiet: the server ends the context by itself when its time is over. */
export function endAssistance(tab: string): Promise<void> {
  const call = request(`/agents/assistance/${tab}`, { method: 'DELETE' })
    .catch(() => undefined)
    .then(() => {
      if (ending.get(tab) === call) ending.delete(tab);
    });
  ending.set(tab, call);
  return call;
}
