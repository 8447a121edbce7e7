/** The networks that money is sent over, by the server's codes, with the full names for choosing one. */
export const NETWORK_NAME = { MTN: 'MTN Mobile Money', AIRTEL: 'Airtel Money' };

export type MobileNetwork = keyof typeof NETWORK_NAME;

/** The short names, for beside a number or an amount. */
const PROVIDER_LABEL: Record<MobileNetwork, string> = { MTN: 'MTN MoMo', AIRTEL: 'Airtel Money' };

export const PAYOUT_NETWORKS: readonly string[] = Object.keys(NETWORK_NAME);

export const isMobileNetwork = (code: string): code is MobileNetwork => PAYOUT_NETWORKS.includes(code);

// A network that is newer than this app shows its code, never the name of another one.
const nameIn = (names: Record<MobileNetwork, string>) => (code: string) => (isMobileNetwork(code) ? names[code] : code);

export const networkName = nameIn(NETWORK_NAME);

export const shortNetworkName = nameIn(PROVIDER_LABEL);
