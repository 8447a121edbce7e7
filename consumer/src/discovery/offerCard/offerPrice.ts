import { formatUgx } from '@marevo/ui';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';

export const offerPrice = ({ price }: DiscoveryOffer): string =>
  price == null ? 'Price on request' : formatUgx(price);

/** The price as the card shows it. */
export function priceLine(offer: DiscoveryOffer): string {
  if (offer.price == null) return offerPrice(offer);
  const prefix = offer.kind === 'ASSET' ? 'Asking ' : offer.fromPrice ? 'From ' : '';
  return prefix + offerPrice(offer);
}

/** The price before a reduction, and by how many percent it fell. */
export function reduction({ price, regularPrice }: DiscoveryOffer): { before: string; percent: number } | undefined {
  if (price == null || regularPrice == null || regularPrice <= price) return undefined;
  return { before: formatUgx(regularPrice), percent: Math.round((1 - price / regularPrice) * 100) };
}
