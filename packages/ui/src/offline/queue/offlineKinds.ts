import type { ActionKind } from './queueableAction';

/** Every app may queue these. */
export const OFFLINE_QUEUEABLE_KINDS = ['SEND_CHAT_DRAFT', 'MARK_READ', 'SET_LOCAL_PREFERENCE'] as const;

// Only the app that has the work enables its kinds.
export const RIDER_OFFLINE_KINDS = ['HANDOFF_VERIFY', 'PICKUP_SCAN', 'TELEMETRY_FLUSH'] as const;
export const PUDO_OFFLINE_KINDS = ['PUDO_INTAKE_SCAN', 'PUDO_COLLECTION_VERIFY'] as const;
export const MERCHANT_OFFLINE_KINDS = ['POS_SALE'] as const;

const EXTRA_KINDS: readonly unknown[] = [...RIDER_OFFLINE_KINDS, ...PUDO_OFFLINE_KINDS, ...MERCHANT_OFFLINE_KINDS];
const enabled = new Set<unknown>(OFFLINE_QUEUEABLE_KINDS);

export class OfflineActionNotQueueableError extends Error {
  override name = 'OfflineActionNotQueueableError';

  constructor(kind: unknown) {
    super(`Offline action not found: ${String(kind)}`);
  }
}

/**
 * Lets this process queue kinds of the groups above. Call it before the queue is loaded: stored actions of a kind that
 * is not enabled are dropped.
 */
export function enableOfflineKinds(kinds: readonly ActionKind[]): void {
  for (const kind of kinds) {
    if (!EXTRA_KINDS.includes(kind)) throw new OfflineActionNotQueueableError(kind);
    enabled.add(kind);
  }
}

export const isKindEnabled = (kind: unknown): kind is ActionKind => enabled.has(kind);
