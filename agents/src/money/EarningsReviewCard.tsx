/*
 * Shows how far the rewards of an agent, or of one business, have been checked. One query feeds
 * the card, and the `policyStatus` of its answer picks the body: `PaidToBusiness`, `UnderReview`,
 * or nothing below the heading for another word. React Query keeps the last answer when a later
 * read fails, so a review already on screen stays there with the failure beside its refresh
 * button. In the other cases the failure gets an alert and a retry button of its own.
 */
import {
  Button,
  Card,
  countOf,
  formatDateTime,
  formatNumber,
  Icon,
  Row,
  Spinner,
  Stack,
  Text,
  ThemedText,
  useTheme,
} from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { type EarningsReview, earningsReviewQuery } from './moneyCalls';

const FAILED = 'Could not check your money. Connect and try again.';

interface EarningsReviewCardProps {
  /**
   * Goes into the query key but not into the request, so that one member's cached review is not
   * shown for another.
   */
  memberKey: string;
  /**
   * Null reads the agent's own earnings. An id reads those of that business, and changes the
   * heading too.
   */
  businessId: string | null;
}

/** Rewards that are not confirmed yet, and so can't be withdrawn. */
export function EarningsReviewCard({ memberKey, businessId }: EarningsReviewCardProps) {
  const { text } = useTheme();
  // `isLoading` holds only while there is no answer to show yet, and `isFetching` during every
  // read, so a refresh spins the button and leaves the figures in place.
  const { data, isLoading, isError, isFetching, refetch } = useQuery(earningsReviewQuery(memberKey, businessId));
  return (
    <Card>
      <Stack gap={3}>
        <Row gap={2}>
          <Icon name="wallet" size={20} color={text} />
          <ThemedText variant="heading" style={styles.title}>
            {businessId ? 'Master Agent money' : 'Money from helping customers'}
          </ThemedText>
        </Row>
        {isLoading && <Spinner />}
        {isError && data?.policyStatus !== 'REVIEW_REQUIRED' && (
          <>
            <ThemedText accessibilityRole="alert">{FAILED}</ThemedText>
            <Button variant="secondary" block loading={isFetching} onPress={() => void refetch()}>
              Try again
            </Button>
          </>
        )}
        {data?.policyStatus === 'NOT_CONFIGURED' && <PaidToBusiness observedOrders={data.observedOrders} />}
        {data?.policyStatus === 'REVIEW_REQUIRED' && (
          <UnderReview review={data} failed={isError} refreshing={isFetching} onRefresh={() => void refetch()} />
        )}
      </Stack>
    </Card>
  );
}

function PaidToBusiness({ observedOrders }: Pick<EarningsReview, 'observedOrders'>) {
  // Compared with null, not tested for truth: a count of 0 still gets its line, while a missing
  // one leaves it out.
  return (
    <>
      <ThemedText>Master Agent rewards are paid to the verified business account.</ThemedText>
      {observedOrders != null && (
        <ThemedText tone="muted">
          {`${countOf(observedOrders, 'order')} recorded for your network. These are orders, not earnings.`}
        </ThemedText>
      )}
    </>
  );
}

interface UnderReviewProps {
  /**
   * The last answer that arrived. It may be older than the reading that `failed` tells of.
   */
  review: EarningsReview;
  /** The latest reading of the review failed. */
  failed: boolean;
  refreshing: boolean;
  onRefresh: () => void;
}

function UnderReview({ review, failed, refreshing, onRefresh }: UnderReviewProps) {
  const { text } = useTheme();
  const { estimate, overlapCount, reviewCount, lastChecked } = review;
  // Zero means something different for each figure. An `estimate` of 0 is still shown as an
  // amount, an `overlapCount` of 0 hides its line, and a `reviewCount` of 0 or null gives the
  // sentence that nothing is ready. The `!!` matters: a bare 0 would itself be rendered, and React
  // Native throws on text outside a text component.
  return (
    <>
      <ThemedText tone="muted">
        These rewards are still being checked. Only confirmed money can be withdrawn.
      </ThemedText>
      {estimate != null && (
        <Stack gap={1}>
          <ThemedText>Possible earnings — not yet confirmed</ThemedText>
          <Text style={[styles.estimate, { color: text }]}>{`UGX ${formatNumber(estimate, 3)}`}</Text>
        </Stack>
      )}
      {!!overlapCount && (
        <ThemedText>
          {overlapCount === 1
            ? '1 order part has another possible reward and needs checking.'
            : `${overlapCount} order parts have another possible reward and need checking.`}
        </ThemedText>
      )}
      <ThemedText>
        {reviewCount ? `${countOf(reviewCount, 'order part')} being checked` : 'No rewards are ready for review yet.'}
      </ThemedText>
      {lastChecked && <ThemedText tone="muted">{`Last checked: ${formatDateTime(lastChecked)}`}</ThemedText>}
      <Row>
        <Button variant="secondary" icon="refresh" loading={refreshing} onPress={onRefresh}>
          Refresh
        </Button>
        {failed && (
          <ThemedText variant="caption" accessibilityRole="alert" style={styles.failure}>
            {FAILED}
          </ThemedText>
        )}
      </Row>
    </>
  );
}

/**
 * `failure` takes the width that the button leaves, and `title` may shrink beside the icon, so
 * long text wraps within the row.
 */
const styles = StyleSheet.create({
  failure: { flex: 1, alignSelf: 'center' },
  title: { flexShrink: 1 },
  estimate: { fontSize: 28, lineHeight: 36, fontWeight: '800' },
});
