/*
 * Shows the marketplace rules for customers, one row for each rule with its title and summary. The
 * section's title is there from the start, while its body goes from a skeleton to the rules or to
 * a load error.
 */
import { failureOf, ListGroup, ListRow, LoadError, LoadingSkeleton, Section, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { getMarketplaceRules } from '../../../api/calls/policies';

export function MarketplaceRulesSection() {
  const query = useQuery({
    queryKey: ['mkt-rules'],
    queryFn: getMarketplaceRules,
    retry: false,
  });
  // Rules that were read before outlast a failed refresh, since data is tested first. An answer
  // without rules gives an empty list.
  const { data, isError } = query;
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
        <LoadError compact {...failureOf(query)} />
      ) : (
        <LoadingSkeleton rows={3} />
      )}
    </Section>
  );
}
