import { ACTION_FIELDS } from './actionFields';
import { recordOf } from './fieldRules';
import { isKindEnabled, OfflineActionNotQueueableError } from './offlineKinds';
import type { QueueableAction } from './queueableAction';

/** The action as an unchangeable copy, if its kind is enabled and each field is as it must be. */
export function assertQueueable(action: unknown): QueueableAction {
  const { kind, ...fields } = Object(action);
  if (!isKindEnabled(kind) || !recordOf(ACTION_FIELDS[kind])(fields)) throw new OfflineActionNotQueueableError(kind);
  return Object.freeze({ kind, ...fields });
}
