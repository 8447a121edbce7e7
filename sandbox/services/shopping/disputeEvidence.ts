import type { Dispute } from '../../records/dispute';

/** What the office wants to see of a problem. All other problems need no evidence. */
export const TO_SHOW: Record<string, string[]> = {
  MISSING_PARTS: ['All that you received, in one photo'],
  WRONG_ITEM: ['What you received', 'The label of the package'],
  NOT_AS_DESCRIBED: ['What differs from the description'],
  DAMAGED_ITEM: ['The damage', 'The package'],
};

export const isPhotoNeeded = ({ type, evidence, resolution }: Dispute): boolean =>
  !resolution && TO_SHOW[type] !== undefined && evidence.length === 0;
