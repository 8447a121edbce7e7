/** The mobile-money networks, by their codes. */
export const NETWORK_NAMES = { MTN: 'MTN Mobile Money', AIRTEL: 'Airtel Money' };

export const NETWORKS = Object.keys(NETWORK_NAMES);

export const WAYS_TO_PAY = [...NETWORKS, 'CARD'];
