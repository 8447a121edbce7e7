/*
 * Reads a store's record when the card is mounted and shows its verification, rating, order
 * history and up to two reviews. While it loads a placeholder stands there, and a failed read
 * gives a sentence in place of the card.
 */
import { Badge, countOf, Row, Skeleton, Stack, ThemedText } from '@marevo/ui';
import { queryOptions, useQuery } from '@tanstack/react-query';
import { getMerchantTrust } from '../../api/calls/merchants';
import type { MerchantTrust } from '../../records/goods/shops';

/** Whether a store can be trusted: its verification, ratings and orders. */
export function MerchantTrustCard({ merchantId }: { merchantId: string }) {
  const { data: trust, isLoading } = useQuery(merchantTrustQuery(merchantId));
  if (isLoading) return <Skeleton height={60} />;
  if (!trust) return <ThemedText variant="caption">Merchant information could not be loaded.</ThemedText>;
  const { verified, label } = trust.verification;
  // The lines serve as their own keys, so no two may read alike. A review with a rating of 3 and
  // no text is shown as "★★★" alone.
  return (
    <Stack gap={2}>
      <Row gap={2} wrap>
        <Badge tone={verified ? 'success' : 'neutral'}>{label}</Badge>
        <ThemedText variant="caption">{ratingLine(trust)}</ThemedText>
      </Row>
      {trustLines(trust).map((line) => (
        <ThemedText key={line} variant="caption">
          {line}
        </ThemedText>
      ))}
      {trust.recent_reviews.slice(0, 2).map(({ review_id, rating, text }) => (
        <ThemedText key={review_id} variant="caption">
          {['★'.repeat(rating), text].filter(Boolean).join(' ')}
        </ThemedText>
      ))}
    </Stack>
  );
}

const merchantTrustQuery = (merchantId: string) =>
  queryOptions({
    queryKey: ['merchant-trust', merchantId],
    queryFn: () => getMerchantTrust(merchantId),
    retry: false,
  });

/**
 * The month is that of Kampala, whatever the device's time zone: 22:00 UTC on 29 February 2024 is
 * already March there, three hours ahead.
 */
const MONTH = new Intl.DateTimeFormat(undefined, { month: 'long', year: 'numeric', timeZone: 'Africa/Kampala' });

/**
 * Without ratings the average is not shown at all, so it can't be taken for a bad score.
 */
const ratingLine = ({ rating: { count, average } }: MerchantTrust): string =>
  count === 0 ? 'No store ratings yet' : `Store rating ${average} out of 5 from ${countOf(count, 'rating')}`;

/** Orders, fulfilment and what the verification means. */
function trustLines(trust: MerchantTrust): string[] {
  const { completed_orders, selling_on_marevo_since: since, fulfilment, verification } = trust;
  const { orders_fulfilled_percent: percent, window_days } = fulfilment;
  const start = new Date(since ?? '');
  // A missing or unreadable date leaves this part out. It has to be checked first, because
  // formatting an invalid date throws.
  const sellingSince = Number.isNaN(start.getTime()) ? '' : ` · on Marevo since ${MONTH.format(start)}`;
  // Only a missing percentage counts as too few orders; 0 is a real result and reads "0% of orders
  // fulfilled".
  return [
    countOf(completed_orders, 'completed order') + sellingSince,
    percent == null
      ? 'Not enough recent orders to show a fulfilment rate yet.'
      : `${percent}% of orders fulfilled in the last ${window_days} days`,
    verification.meaning,
  ];
}
