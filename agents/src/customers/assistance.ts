import type { AssistanceContext } from '@marevo/ui';
import { request } from '../session/request';

// The server keeps one context for each tab, and on a weak connection two calls may overtake each other: a late DELETE
// would end the context that was opened after it. So each call waits for the one before.
const latest = new Map<string, Promise<unknown>>();

function inTurn<Answer>(tab: string, send: () => Promise<Answer>): Promise<Answer> {
  const call = (latest.get(tab) ?? Promise.resolve()).then(send, send);
  const forget = () => {
    if (latest.get(tab) === call) latest.delete(tab);
  };
  latest.set(tab, call);
  void call.then(forget, forget);
  return call;
}

/** Opens or renews the right to act for a customer. */
export function openAssistance(tab: string, customerReference: string): Promise<AssistanceContext> {
  return inTurn(tab, () => request(`/agents/assistance/${tab}`, { method: 'PUT', body: { customerReference } }));
}

/** Ends that right. A failure stays quiet: the server ends the context by itself when its time is over. */
export async function endAssistance(tab: string): Promise<void> {
  await inTurn(tab, () => request(`/agents/assistance/${tab}`, { method: 'DELETE' })).catch(() => undefined);
}
