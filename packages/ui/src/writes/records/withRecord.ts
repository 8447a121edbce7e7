import { RequestTimeoutError } from '../../network/networkErrors';

/**
 * For a write whose answer is a record. If the connection breaks right after the headers, the phone's `fetch` returns
 * an empty answer and no error: the write may have been done, but nobody knows what came of it.
 */
export async function withRecord<Answer>(write: Promise<Answer | null | undefined>): Promise<Answer> {
  const record = await write;
  if (record === null || record === undefined) throw new RequestTimeoutError(true);
  return record;
}
