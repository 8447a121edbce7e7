/** Why a customer cancels a part of an order. */
export const CANCELLATION_REASONS = [
  { value: 'CHANGED_MIND', label: 'I changed my mind' },
  { value: 'ORDERED_BY_MISTAKE', label: 'I ordered this by mistake' },
  { value: 'TAKING_TOO_LONG', label: "It's taking too long" },
  { value: 'OTHER', label: 'Other reason' },
] as const;

export type CancellationReason = (typeof CANCELLATION_REASONS)[number]['value'];
