import { type AssistedInstalmentPage, REQUEST_TIMEOUTS_MS, SessionChangedError, trackedFetchText } from '@marevo/ui';
import { ApiError } from '@marevo/ui/client';
import { isDefiniteRefusal } from '@marevo/ui/writes';
import { apiAddress } from '../session/apiAddress';
import { bearerToken } from '../session/bearerToken';

/**
 * Reads what the customer of a context pays bit by bit: for this agent only, and kept nowhere on the way. The context ends
 * with its time or with a shop: once the server refuses it, `replace` answers the id of another.
 */
export function instalmentReader(contextId: string, replace: () => Promise<string>) {
  const token = bearerToken();
  const checkAgent = () => {
    if (!token || token !== bearerToken()) throw new SessionChangedError('The agent has signed out.');
  };

  const readPage = async (id: string, cursor?: string): Promise<AssistedInstalmentPage> => {
    checkAgent();
    const path = `/agents/assistance/${encodeURIComponent(id)}/instalments`;
    const { res, text } = await trackedFetchText(
      `${apiAddress()}${path}${cursor ? `?after=${encodeURIComponent(cursor)}` : ''}`,
      { headers: { Authorization: `Bearer ${token}`, 'Cache-Control': 'no-store' } },
      { timeoutMs: REQUEST_TIMEOUTS_MS.read },
    );
    checkAgent();
    if (!res.ok) throw new ApiError(res.status, `The server answered ${res.status}.`);
    return JSON.parse(text);
  };

  return (cursor?: string) =>
    readPage(contextId, cursor).catch(async (error) => {
      if (!isDefiniteRefusal(error)) throw error;
      return readPage(await replace(), cursor);
    });
}
