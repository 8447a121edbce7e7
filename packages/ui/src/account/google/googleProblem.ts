import { unreachable } from '../../network/networkErrors';
import { isApiError } from '../isApiError';
import { GooglePreparationError } from './beginGoogle';

/** What to tell the user: the server's words or ours, never those of the network layer. */
export function googleProblem(error: unknown): string {
  const speaksToUser = isApiError(error) || error instanceof GooglePreparationError;
  if (speaksToUser && error.message) return error.message;
  return unreachable('Could not reach Marevo. Check your connection and try again.');
}
