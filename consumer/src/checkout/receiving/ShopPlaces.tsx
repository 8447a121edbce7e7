import { ThemedText } from '@marevo/ui';
import { useQueries } from '@tanstack/react-query';
import type { CartItem } from '../../api/calls/cart';
import { merchantProfileQuery } from '../../shared/merchantProfile';

/** Where the shops of these goods are, for a customer who collects them. Shown if no price of a delivery tells it. */
export function ShopPlaces({ items }: { items: readonly CartItem[] }) {
  const shopIds = [...new Set(items.map(({ merchantId }) => merchantId))].filter((id) => id != null);
  const profiles = useQueries({ queries: shopIds.map(merchantProfileQuery) });
  return profiles.map(
    ({ data: shop }) =>
      shop?.ward_name && (
        <ThemedText key={shop.merchant_id} variant="bodySmall" tone="muted">
          {`${shop.business_name} is in ${shop.ward_name}.`}
        </ThemedText>
      ),
  );
}
