import { errorBody } from '@marevo/ui/client';

/** What the server said about a refusal, if it said anything. */
export function errorText(answer: unknown): string | undefined {
  const record = errorBody(answer);
  const error = record && 'error' in record ? record.error : undefined;
  return typeof error === 'string' && error !== '' ? error : undefined;
}
