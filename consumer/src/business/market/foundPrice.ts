import { formatMoneyText } from '@marevo/ui';
import type { BusinessMarketCard } from '../../records/business/marketplace';

/** What something costs that was found for the business. */
export function foundPrice({ price, currency }: Pick<BusinessMarketCard, 'price' | 'currency'>): string {
  if (price == null) return 'Price not shown';
  return currency === 'UGX' ? formatMoneyText(String(price)) : `${currency} ${price}`;
}
