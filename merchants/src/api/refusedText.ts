/**
 * What the user reads if the server gives no reason. A fault of the server is no refusal, and reads the same
 * everywhere.
 */
export const refusedText = (status: number, refusal: string): string =>
  status >= 500 ? 'Marevo could not answer. Try again.' : refusal;
