/** For an answer without a reason: a fault of the server is no refusal, and reads the same to everybody. */
export const refusedText = (status: number, refusal: string): string =>
  status >= 500 ? 'Marevo could not answer. Try again.' : refusal;
