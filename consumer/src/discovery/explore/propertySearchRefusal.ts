import { ApiError } from '../../api/ApiError';

const FOR_SALE_ONLY = 'Marevo Property lists property for sale only.';

/** What the server says to a search for something to rent. It is an answer, and no failure. */
export const propertySearchRefusal = (error: unknown): string | undefined =>
  error instanceof ApiError && error.status === 400 && error.message.startsWith(FOR_SALE_ONLY)
    ? error.message
    : undefined;
