import { SessionChangedError, setOfflineQueueSession } from '@marevo/ui';
import { type SessionGuard, sessionSlot } from '@marevo/ui/client';

/** In whose name calls go out. A new session gets a new record, so that a call can keep the one with which it began. */
export interface ClientSession {
  readonly token: string | null;
  /** The customer who signed in on this phone; null while an agent shops for one. */
  readonly customerScope: string | null;
  /** The id of the time that an agent may shop for this customer. */
  readonly assistanceId: string | null;
  /** Who writes, and for whom: the customer, or the agent and the customer. */
  readonly account: string | null;
}

const SIGNED_OUT: ClientSession = { token: null, customerScope: null, assistanceId: null, account: null };

const slot = sessionSlot(SIGNED_OUT);

export const currentSession = slot.current;

export const sessionRevision = slot.revision;

/** Some screens note the token at the start of a step, and drop the result if it has changed by the end. */
export const getAuthToken = () => slot.current().token;

export const getCustomerScope = () => slot.current().customerScope;

/** Names what outlives the session, and belongs to this customer alone or to this agent with this customer. */
export const accountKey = (name: string) => `${slot.current().account ?? slot.revision()}:${name}`;

export const isAssistedCommerce = () => slot.current().assistanceId !== null;

/**
 * Returns a function to call after a wait. If that returns false, another customer is served by then, and the result
 * must be dropped.
 */
export const captureSessionGuard = (): SessionGuard => slot.captureGuard();

export function requireSession(isSameSession: SessionGuard): void {
  if (!isSameSession()) throw new SessionChangedError('Account changed. Open the page again.');
}

/** For what takes time on the phone, such as a photo or a position: the next customer never gets it. */
export function whileServed<Answer>(wait: Promise<Answer>): Promise<Answer> {
  const isSameSession = captureSessionGuard();
  return wait.finally(() => requireSession(isSameSession));
}

/** For a customer who signs in on this device. */
export function setAuthToken(token: string | null, customerId?: string | null): void {
  const customerScope = (token && customerId) || null;
  const session = slot.current();
  if (token === session.token && customerScope === session.customerScope) return;
  replace({ ...session, token, customerScope, account: customerScope });
}

/** Opens the one assisted session; every call goes out under it until the returned function is called. */
export function beginAssistedCommerce(
  agentToken: string,
  { assistanceId, account }: { assistanceId: string; account: string },
): () => void {
  if (isAssistedCommerce()) throw new Error('Close the current customer first.');
  replace({ token: agentToken, customerScope: null, assistanceId, account });
  const isSameSession = captureSessionGuard();
  return () => {
    if (isSameSession()) replace(SIGNED_OUT);
  };
}

export const { endOfSession, refuseNewCalls, takesNewCalls } = slot;

function replace(next: ClientSession): void {
  slot.replace(next);
  setOfflineQueueSession(next.customerScope === null ? null : String(slot.revision()));
}
