import { path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import { get, patch, post, remove } from '../call';

// What the assistant remembers about the customer.

export const getMemory = () => get('/consumer/agent/memory');

export const markMemorySeen = () => post('/consumer/agent/memory/seen');

/** Forgets one thing that the assistant concluded by itself. */
export async function removeInferred(itemId: string): Promise<void> {
  await remove(path`/consumer/agent/memory/inferred/${itemId}`);
}

export const setPersonalization = (enabled: boolean) =>
  withRecord(patch<{ personalization_enabled: boolean }>('/consumer/agent/personalization', { enabled }));

export const exportMyData = () => get('/consumer/agent/export');

/** Forgets everything. The account stays. */
export const deleteMyData = () => remove('/consumer/agent/memory');
