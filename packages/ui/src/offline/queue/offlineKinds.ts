import type { ActionKind } from './queueableAction';

/**
 * Every app may queue these.
 * @public
 */
export const OFFLINE_QUEUEABLE_KINDS = ['SEND_CHAT_DRAFT', 'MARK_READ', 'SET_LOCAL_PREFERENCE'] as const;

// Each group is enabled only by the app whose users do that work.
/** @public */
export const RIDER_OFFLINE_KINDS = ['HANDOFF_VERIFY', 'PICKUP_SCAN', 'TELEMETRY_FLUSH'] as const;
/** @public */
export const PUDO_OFFLINE_KINDS = ['PUDO_INTAKE_SCAN', 'PUDO_COLLECTION_VERIFY'] as const;
/** @public */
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
 * @public
 */
export function enableOfflineKinds(kinds: readonly ActionKind[]): void {
  for (const kind of kinds) {
    if (!EXTRA_KINDS.includes(kind)) throw new OfflineActionNotQueueableError(kind);
    enabled.add(kind);
  }
}

export const isKindEnabled = (kind: unknown): kind is ActionKind => enabled.has(kind);
