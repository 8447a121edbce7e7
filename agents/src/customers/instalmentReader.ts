import type { AssistedInstalmentPage } from '@marevo/ui';
import { path, query } from '@marevo/ui/client';
import { isDefiniteRefusal } from '@marevo/ui/writes';
import { request } from '../session/request';

/**
 * Reads what the customer of a context pays bit by bit. The context ends with its time or with a shop: once the server
 * refuses it, `replace` returns the id of another.
 */
export function instalmentReader(contextId: string, replace: () => Promise<string>) {
  const readPage = (id: string, cursor?: string) =>
    request<AssistedInstalmentPage>(path`/agents/assistance/${id}/instalments` + query({ after: cursor }), {
      noStore: true,
    });

  return (cursor?: string) =>
    readPage(contextId, cursor).catch(async (error) => {
      if (!isDefiniteRefusal(error)) throw error;
      return readPage(await replace(), cursor);
    });
}
