/*
 * Lists the customer's support cases with their state, and hands the id of a tapped case to the
 * caller. The query's options are shared from supportCasesQuery, and reading is tied to the page
 * being shown.
 */
import {
  Badge,
  EmptyState,
  formatDateTime,
  InlineAlert,
  ListGroup,
  ListRow,
  Stack,
  shortOrderNumber,
  ThemedText,
} from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useWhileShown } from '../../navigation/useWhileShown';
import { supportCasesQuery } from '../../orders/support/supportCasesQuery';
import { caseStatusText, caseStatusTone } from '../../texts/supportTexts';

/** What the support looks into for the customer. */
export function SupportCases({ onOpen }: { onOpen: (caseId: string) => void }) {
  // The condition is added after the shared options, so it applies to this list only.
  const { data, isLoading, isError, isFetching, refetch } = useQuery({
    ...supportCasesQuery,
    enabled: useWhileShown(),
  });
  // A failed read is told only when there are no rows; otherwise the earlier rows stay without an
  // alert. If an empty list was read before and the next read fails, the alert replaces "No
  // support cases yet."
  return (
    <Stack gap={3}>
      <ThemedText variant="heading" accessibilityRole="header">
        My support cases
      </ThemedText>
      {isLoading && <ThemedText>Loading…</ThemedText>}
      {isError && !data?.length && (
        <InlineAlert tone="alert" action={{ label: 'Try again', loading: isFetching, onPress: () => void refetch() }}>
          Could not load your support cases.
        </InlineAlert>
      )}
      {data?.length === 0 && !isError && <EmptyState compact title="No support cases yet." />}
      {data && data.length > 0 && (
        <ListGroup>
          {data.map(({ case_id, order_id, status, updated_at }) => (
            <ListRow
              key={case_id}
              title={order_id ? `Order ${shortOrderNumber(order_id)}` : 'General help'}
              subtitle={`Updated ${formatDateTime(updated_at)}`}
              meta={<Badge tone={caseStatusTone(status)}>{caseStatusText(status)}</Badge>}
              onPress={() => onOpen(case_id)}
            />
          ))}
        </ListGroup>
      )}
    </Stack>
  );
}
