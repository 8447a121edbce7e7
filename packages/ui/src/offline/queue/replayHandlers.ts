import { isKindEnabled, OfflineActionNotQueueableError } from './offlineKinds';
import type { ActionKind, ActionOfKind, QueueableAction } from './queueableAction';

/** The header in which a handler may send the operation's id, so that the server can recognise a second try. */
export const CLIENT_OPERATION_HEADER = 'x-client-operation-id';

/**
 * Sends an action that waited. Resolves once the server took it; a `NetworkUnavailableError` means "later", any other
 * failure is shown to the user.
 * @public
 */
export type OfflineReplayHandler<Kind extends ActionKind = ActionKind> = (
  action: ActionOfKind<Kind>,
  options: { operationId: string },
) => Promise<unknown>;

const handlers = new Map<ActionKind, OfflineReplayHandler>();

/** One handler for each kind; the last one wins. */
export function registerOfflineReplayHandler<Kind extends ActionKind>(
  kind: Kind,
  handler: OfflineReplayHandler<Kind>,
): void {
  if (!isKindEnabled(kind)) throw new OfflineActionNotQueueableError(kind);
  handlers.set(kind, (action, options) => handler(action as ActionOfKind<Kind>, options));
}

export const hasHandler = (kind: ActionKind) => handlers.has(kind);

export async function callHandler(action: QueueableAction, operationId: string): Promise<void> {
  await handlers.get(action.kind)?.(action, { operationId });
}
