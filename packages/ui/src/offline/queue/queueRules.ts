import { NetworkUnavailableError } from '../../network/networkErrors';
import type { OfflineAction } from './offlineAction';
import type { ActionKind } from './queueableAction';

type Records = readonly OfflineAction[];

/** What became of a record that was handed to its handler. */
export type ReplayOutcome = { result: 'sent' } | { result: 'noConnection' } | { result: 'refused'; reason: string };

/**
 * A PIN that lies on a phone for longer is dropped.
 * @public
 */
export const PIN_ACTION_MAX_AGE_MS = 43_200_000;

export function nextToSend(records: Records, canSend: (kind: ActionKind) => boolean): OfflineAction | undefined {
  return records.find(({ status, action }) => status === 'PENDING' && canSend(action.kind));
}

export function failureOutcome(error: unknown): ReplayOutcome {
  if (error instanceof NetworkUnavailableError) return { result: 'noConnection' };
  return { result: 'refused', reason: error instanceof Error ? error.message : 'Failed to send' };
}

/** A record that was discarded while it was being sent does not come back. */
export function afterOutcome(records: Records, id: string, outcome: ReplayOutcome): Records {
  if (outcome.result === 'noConnection') return records;
  if (outcome.result === 'sent') return records.filter((record) => record.id !== id);
  return records.map((record) => (record.id === id ? { ...record, status: 'FAILED', error: outcome.reason } : record));
}

export function afterRetry(records: Records, id: string): Records {
  return records.map((record) => (record.id === id ? { ...record, status: 'PENDING', error: null } : record));
}

export const carriesPin = (action: OfflineAction['action']) => 'pin' in action;

export const isExpired = ({ action, queuedAt }: OfflineAction, now: number) =>
  carriesPin(action) && now - queuedAt > PIN_ACTION_MAX_AGE_MS;
