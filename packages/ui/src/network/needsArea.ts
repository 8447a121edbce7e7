import { isRecord } from './isRecord';

/** Whether the server has refused a call because it must know the customer's area first. */
export const needsArea = (error: unknown): boolean =>
  isRecord(error) && error.status === 409 && isRecord(error.body) && error.body.name === 'AreaSelectionRequiredError';
