import { requireOnline } from '@marevo/ui';
import { path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { AssistantMemory } from '../../records/assistant/memory';
import { get, getLive, patch, post, remove } from '../call';

// What the assistant remembers about the customer.

export const getMemory = () => get<AssistantMemory>('/consumer/agent/memory');

export const markMemorySeen = () => post('/consumer/agent/memory/seen');

/** Forgets one thing that the assistant concluded by itself. */
export async function removeInferred(itemId: string): Promise<void> {
  await remove(path`/consumer/agent/memory/inferred/${itemId}`);
}

export const setPersonalization = (enabled: boolean) =>
  withRecord(patch<{ personalization_enabled: boolean }>('/consumer/agent/personalization', { enabled }));

/** The phone keeps no copy. */
export async function exportMyData(): Promise<unknown> {
  requireOnline('do this');
  return getLive('/consumer/agent/export');
}

/** Forgets everything. The account stays. */
export const deleteMyData = () => remove('/consumer/agent/memory');
