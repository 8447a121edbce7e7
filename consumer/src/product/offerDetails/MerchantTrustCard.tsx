import { Badge, Row, Skeleton, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { merchantTrustQuery } from './merchantTrust';
import { ratingLine, trustLines } from './trustLines';

/** Whether a store can be trusted: its verification, ratings and orders. */
export function MerchantTrustCard({ merchantId }: { merchantId: string }) {
  const { data: trust, isLoading } = useQuery(merchantTrustQuery(merchantId));
  if (isLoading) return <Skeleton height={60} />;
  if (!trust) return <ThemedText variant="caption">Merchant information could not be loaded.</ThemedText>;
  const { verified, label } = trust.verification;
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
