import { Card, IntoView, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { Fragment, useState } from 'react';
import { getCartAvailability } from '../api/calls/cart';
import type { CheckedItem } from '../records/checkout/CartAvailability';
import { withVariant } from '../texts/withVariant';
import { availabilityLines, CART_AVAILABILITY } from './cartAvailability';

interface CartAvailabilityNoticeProps {
  /** Changes with the cart, so that its warnings are read again. */
  cartKey: string;
  /** Scrolls to the notice: the user looks for it, and may be further down the page. */
  isSought?: boolean;
}

/** Warns of items that can't be bought any more as they lie in the cart, or have another price. */
export function CartAvailabilityNotice({ cartKey, isSought = false }: CartAvailabilityNoticeProps) {
  const { data } = useQuery({
    queryKey: [...CART_AVAILABILITY, cartKey],
    queryFn: getCartAvailability,
    retry: false,
  });
  // The last warnings stay while a changed cart is checked, or if that fails: if they went and came back, they would
  // look new.
  const [last, hold] = useState(data);
  if (data && data !== last) hold(data);
  const checked = data ?? last;
  if (!checked?.needs_review || !Array.isArray(checked.items)) return null;
  const isBlocked = checked.summary.unavailable > 0;
  const Place = isSought ? IntoView : Fragment;
  return (
    <Place>
      <Card>
        <Stack gap={3}>
          <ThemedText variant="subheading">
            {isBlocked ? 'Some items need your attention' : 'Some prices have changed'}
          </ThemedText>
          {checked.items.map((item) => (
            <ItemNotice key={item.key} item={item} />
          ))}
          {isBlocked && <ThemedText>Remove or change these items in your cart before you place the order.</ThemedText>}
        </Stack>
      </Card>
    </Place>
  );
}

function ItemNotice({ item }: { item: CheckedItem }) {
  const lines = availabilityLines(item);
  if (lines.length === 0) return null;
  const name = withVariant(item.product_name, item.variant);
  return (
    <Stack gap={1}>
      <ThemedText variant="subheading">{item.merchant_name ? `${name}, ${item.merchant_name}` : name}</ThemedText>
      {lines.map((line) => (
        <ThemedText key={line} variant="bodySmall">
          {line}
        </ThemedText>
      ))}
    </Stack>
  );
}
