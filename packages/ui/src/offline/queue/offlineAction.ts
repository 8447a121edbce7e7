import type { QueueableAction } from './queueableAction';

/** An action that waits on the device. */
export interface OfflineAction {
  /** Also names the operation to the server, which can so recognise a second try. */
  readonly id: string;
  readonly action: QueueableAction;
  /** In ms since the epoch. */
  readonly queuedAt: number;
  readonly status: 'PENDING' | 'FAILED';
  /** Why the server refused it; null while pending. */
  readonly error: string | null;
}

let sequence = 0;

export function newOfflineAction(action: QueueableAction): OfflineAction {
  const queuedAt = Date.now();
  const id = `q${queuedAt.toString(36)}${(sequence++).toString(36)}${Math.random().toString(36).slice(2, 10)}`;
  return { id, action, queuedAt, status: 'PENDING', error: null };
}
