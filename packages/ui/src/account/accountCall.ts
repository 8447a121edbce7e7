import { harmless } from '../writes/answers/doubt';
import { withRecord } from '../writes/records/withRecord';
import { accountKitConfig } from './accountKitConfig';

const PREFIX = '/auth/marevo';

type Method = 'GET' | 'POST' | 'PATCH' | 'DELETE';

/** A call through the host. What the server answers is trusted to be an `Answer`. */
export function hostCall<Answer>(method: Method, path: string, body?: unknown) {
  const { request } = accountKitConfig();
  return (method === 'GET' ? request(path) : request(path, { method, body })) as Promise<Answer>;
}

/** A call below the path of the account API. */
export const accountCall = <Answer>(method: Method, path: string, body?: unknown) =>
  hostCall<Answer>(method, PREFIX + path, body);

/** For a write whose answer is a record. */
export const postForRecord = <Answer>(path: string, body: unknown) =>
  withRecord(accountCall<Answer>('POST', path, body));

/** For a step of the sign-in, or a code. The user can repeat it without knowing what became of the last try. */
export const askForRecord = <Answer>(path: string, body: unknown) => harmless(postForRecord<Answer>(path, body));
