import { SessionChangedError, setOfflineQueueSession } from '@marevo/ui';
import { type SessionGuard, sessionSlot } from '@marevo/ui/client';

/** In whose name calls go out. The record is replaced, never changed, so a call can keep the one it began with. */
export interface ClientSession {
  readonly token: string | null;
  /** The customer who signed in on this device; none while an agent shops for one. */
  readonly customerScope: string | null;
  /** The assistance context under which an agent shops. */
  readonly assistanceId: string | null;
  /** Who writes, and for whom: the customer, or the agent and the customer. */
  readonly account: string | null;
}

const SIGNED_OUT: ClientSession = { token: null, customerScope: null, assistanceId: null, account: null };

const slot = sessionSlot(SIGNED_OUT);

export const currentSession = slot.current;

export const sessionRevision = slot.revision;

/** Some screens note it at the start of a step, and drop the result when it has changed. */
export const getAuthToken = () => slot.current().token;

export const getCustomerScope = () => slot.current().customerScope;

/** A name for what outlives the session and waits for the same person, or for the same agent with the same customer. */
export const accountKey = (name: string) => `${slot.current().account ?? slot.revision()}:${name}`;

export const isAssistedCommerce = () => slot.current().assistanceId !== null;

/** Take one before a wait. When it answers false afterwards, somebody else is being served: drop the result. */
export const captureSessionGuard = (): SessionGuard => slot.captureGuard();

export function requireSession(isSameSession: SessionGuard): void {
  if (!isSameSession()) throw new SessionChangedError('Account changed. Open the page again.');
}

/** For what is awaited on the phone, such as a photo or a position: it never reaches whoever is served next. */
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
