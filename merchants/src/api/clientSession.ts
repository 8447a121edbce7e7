import { settings } from '@marevo/device';
import { sessionSlot } from '@marevo/ui/client';

/** An agent who buys for a business. */
export interface AssistedWholesaleSession {
  readonly token: string;
  readonly contextId: string;
  readonly base: string;
  /** Who buys, and for whom. */
  readonly account?: string;
}

/** In whose name calls go out: an agent's, a merchant's who signed in here, or nobody's. */
export interface ClientSession {
  readonly assisted: AssistedWholesaleSession | null;
  readonly merchantToken: string | null;
  /** Where a merchant's calls go. */
  readonly merchantBase: string;
}

const slot = sessionSlot<ClientSession>({ assisted: null, merchantToken: null, merchantBase: settings.apiAddress });

export const currentSession = slot.current;

export const sessionRevision = slot.revision;

export const { captureGuard: captureSessionGuard, endOfSession, refuseNewCalls, takesNewCalls } = slot;

const change = (next: Partial<ClientSession>) => slot.replace({ ...slot.current(), ...next });

/** Opens the one assisted session; every call goes out under it until the returned function is called. */
export function beginAssistedWholesale(token: string, contextId: string, base: string, account?: string): () => void {
  const { assisted, merchantToken } = slot.current();
  if (assisted || merchantToken !== null) throw new Error('Close the previous shopping session.');
  const session = { token, contextId, base, account };
  change({ assisted: session });
  return () => {
    if (slot.current().assisted === session) change({ assisted: null });
  };
}

/** A name for what is kept after the session ends, for the same agent with the same business. */
export const accountKey = (name: string) => `${slot.current().assisted?.account ?? slot.revision()}:${name}`;

export const isAssistedWholesale = () => slot.current().assisted !== null;

/** Goes before relative links of pictures. */
export const getBaseUrl = () => slot.current().assisted?.base ?? slot.current().merchantBase;

export const setBaseUrl = (merchantBase: string) => change({ merchantBase });

export const setAuthToken = (merchantToken: string | null) => change({ merchantToken });

/**
 * Names the one who is served. Screens compare it with the `token` of their `MerchantSession` before each write and
 * after each answer. An agent's own token never leaves the client.
 */
export const getAuthToken = () => slot.current().assisted?.contextId ?? slot.current().merchantToken;
