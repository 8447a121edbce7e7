/** The states of a payment that came to nothing: somebody has to pay again. */
export const FAILED_PAYMENTS: ReadonlySet<string> = new Set(['FAILED', 'EXPIRED', 'CANCELLED']);
