/*
 * Shows the seller's name and rating, then the town and the pickup point where these are known. An
 * empty or missing name reads as 'Personal seller'.
 */
import { Card, countOf, Stack, ThemedText } from '@marevo/ui';
import type { UsedListingDetail } from '../../api/calls/secondhand';

/** Who sells a thing, and from where it comes. */
export const SellerCard = ({ seller, ships_from }: Pick<UsedListingDetail, 'seller' | 'ships_from'>) => (
  <Card>
    <Stack gap={1}>
      <ThemedText variant="subheading">{`Seller: ${seller?.name || 'Personal seller'}`}</ThemedText>
      <ThemedText tone="muted">{ratingText(seller?.rating)}</ThemedText>
      {ships_from?.town && <ThemedText>{`Item in: ${ships_from.town}`}</ThemedText>}
      {ships_from?.pudo_name && <ThemedText>{`Sent from pickup point: ${ships_from.pudo_name}`}</ThemedText>}
    </Stack>
  </Card>
);

/**
 * A count of 0 or a missing average gives 'No ratings yet'. An average of 0 with a count is still
 * shown, because only null and undefined are ruled out.
 */
function ratingText(rating: NonNullable<UsedListingDetail['seller']>['rating']): string {
  const { average, count } = rating ?? {};
  if (!count || average == null) return 'No ratings yet';
  return `${average} out of 5 · ${countOf(count, 'rating')}`;
}
