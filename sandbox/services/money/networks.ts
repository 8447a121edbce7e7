/** The mobile-money networks, by their codes. */
export const NETWORK_NAMES = { MTN: 'MTN Mobile Money', AIRTEL: 'Airtel Money' };

export const NETWORKS = Object.keys(NETWORK_NAMES);

export const WAYS_TO_PAY = [...NETWORKS, 'CARD'];

/** The first digits of each network's numbers. */
const NUMBERS = [
  { code: 'MTN', name: 'MTN', digits: /^\+256(39|76|77|78)/ },
  { code: 'AIRTEL', name: 'Airtel', digits: /^\+256(70|74|75)/ },
];

type Phone = string | null | undefined;

const networkOf = (phone: Phone) => NUMBERS.find(({ digits }) => digits.test(phone ?? ''));

/** All networks, that of this phone first. */
export function networksFor(phone: Phone): string[] {
  const own = networkOf(phone)?.code;
  return own ? [own, ...NETWORKS.filter((code) => code !== own)] : NETWORKS;
}

/** Names the network of a number, or says nothing if its first digits don't tell. */
export function networkText(phone: Phone): string {
  const own = networkOf(phone);
  return own ? ` That is an ${own.name} number.` : '';
}
