import { type AssistedInstalmentPage, REQUEST_TIMEOUTS_MS, SessionChangedError, trackedFetchText } from '@marevo/ui';
import { apiAddress } from '../session/apiAddress';
import { bearerToken } from '../session/bearerToken';

/** Reads what the customer of a context pays bit by bit: for this agent only, and kept nowhere on the way. */
export function instalmentReader(contextId: string) {
  const token = bearerToken();
  const checkAgent = () => {
    if (!token || token !== bearerToken()) throw new SessionChangedError('The agent has signed out.');
  };
  const path = `/agents/assistance/${encodeURIComponent(contextId)}/instalments`;

  return async (cursor?: string): Promise<AssistedInstalmentPage> => {
    checkAgent();
    const { res, text } = await trackedFetchText(
      `${apiAddress()}${path}${cursor ? `?after=${encodeURIComponent(cursor)}` : ''}`,
      { headers: { Authorization: `Bearer ${token}`, 'Cache-Control': 'no-store' } },
      { timeoutMs: REQUEST_TIMEOUTS_MS.read },
    );
    checkAgent();
    if (!res.ok) throw new Error(`The server answered ${res.status}.`);
    return JSON.parse(text);
  };
}
