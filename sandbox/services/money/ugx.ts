/**
 * Writes an amount with grouped thousands: 50000 becomes "UGX 50,000".
 */
export const ugx = (amount: number) => `UGX ${amount.toLocaleString('en-US')}`;
