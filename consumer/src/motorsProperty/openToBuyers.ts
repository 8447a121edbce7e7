/** Whether a listing in this state can be asked about, visited and bought. */
export const openToBuyers = (state: string): boolean => state === 'ACTIVE' || state === 'UNDER_OFFER';
