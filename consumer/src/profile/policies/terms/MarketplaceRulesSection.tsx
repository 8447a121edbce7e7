import { ListGroup, ListRow, LoadError, LoadingSkeleton, Section, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { getMarketplaceRules } from '../../../api/calls/policies';

export function MarketplaceRulesSection() {
  const { data, isError, error, refetch, isFetching } = useQuery({
    queryKey: ['mkt-rules'],
    queryFn: getMarketplaceRules,
    retry: false,
  });
  return (
    <Section title="Marketplace rules for customers" description={data?.note ?? undefined} testID="marketplace-rules">
      {data ? (
        <ListGroup>
          {(data.rules ?? []).map(({ rule_code, title, summary }) => (
            // A summary may take more lines than a row's own text has.
            <ListRow
              key={rule_code}
              title={title}
              subtitle={
                <ThemedText variant="bodySmall" tone="muted">
                  {summary}
                </ThemedText>
              }
            />
          ))}
        </ListGroup>
      ) : isError ? (
        <LoadError compact error={error} onRetry={refetch} retrying={isFetching} />
      ) : (
        <LoadingSkeleton rows={3} />
      )}
    </Section>
  );
}
