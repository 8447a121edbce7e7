import {
  NetworkUnavailableError,
  OfflineAuthoritativeActionError,
  RequestTimeoutError,
  SessionChangedError,
} from '../network/networkErrors';
import { RecordNews } from '../writes/records/WriteRunner';
import { FormProblem } from './FormProblem';
import { isApiError, type RefusedCall } from './isApiError';

const OFFLINE = 'You seem to be offline. Check your connection and try again.';

const SAYS_IT_ITSELF = [
  RequestTimeoutError,
  OfflineAuthoritativeActionError,
  SessionChangedError,
  FormProblem,
  RecordNews,
];

/** What the account screens tell the user about a failure. Never a raw transport message. */
export function messageOf(error: unknown): string {
  if (isApiError(error)) return answerText(error);
  if (SAYS_IT_ITSELF.some((kind) => error instanceof kind)) return (error as Error).message;
  if (error instanceof NetworkUnavailableError) return error.mayHaveReachedServer ? error.message : OFFLINE;
  if (error instanceof Error && /offline|network/i.test(error.message)) return OFFLINE;
  return 'Something went wrong. Please try again.';
}

function answerText({ status, message }: RefusedCall): string {
  if (status !== 429 || /wait|many/i.test(message)) return message;
  return 'Too many attempts. Please wait a few minutes and try again.';
}
