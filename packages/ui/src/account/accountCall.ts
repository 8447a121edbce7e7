import { withRecord } from '../writes/withRecord';
import { accountKitConfig } from './accountKitConfig';

const PREFIX = '/auth/marevo';

/** A call of the account API through the host. What the server answers is trusted to be an `Answer`. */
export function accountCall<Answer>(method: 'GET' | 'POST' | 'PATCH' | 'DELETE', path: string, body?: unknown) {
  const { request } = accountKitConfig();
  const answer = method === 'GET' ? request(PREFIX + path) : request(PREFIX + path, { method, body });
  return answer as Promise<Answer>;
}

/** For a write that answers a record. */
export const postForRecord = <Answer>(path: string, body: unknown) =>
  withRecord(accountCall<Answer>('POST', path, body));
