import type { SavedLocation } from '../api/calls/savedLocations';

/** The place may stand wrong on the map. */
export const isUnchecked = ({ confidence }: Pick<SavedLocation, 'confidence'>): boolean =>
  confidence?.level === 'NEEDS_REVIEW';
