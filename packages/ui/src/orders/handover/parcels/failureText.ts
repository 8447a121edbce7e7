import { errorMessage } from '../../../network/errorMessage';
import { isOutcomeOpen } from '../../../writes/isOutcomeOpen';

/** The server may have done it all the same. A photo that could not be taken, for one, never got there. */
const mayHaveArrived = (error: unknown): boolean =>
  error instanceof Error &&
  (('status' in error && isOutcomeOpen(error)) ||
    ('mayHaveReachedServer' in error && error.mayHaveReachedServer === true));

export function failureText(error: unknown, guided: boolean): string {
  const start = guided || mayHaveArrived(error) ? 'Check the handover before trying again' : 'Not recorded';
  return `${start}: ${errorMessage(error, 'Something went wrong')}`;
}
