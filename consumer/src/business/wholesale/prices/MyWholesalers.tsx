import { Card, EmptyState, QueryState, Stack, ThemedText } from '@marevo/ui';
import { sourcingStatus } from './sourcingStatus';
import { useRelationships } from './useRelationships';

/** Where the business is a regular buyer, or has asked to be one. */
export const MyWholesalers = () => (
  <QueryState query={useRelationships()}>
    {({ relationships }) =>
      relationships.length === 0 ? (
        <EmptyState compact title="No supplier relationships yet. Open a wholesaler to ask to buy from them." />
      ) : (
        <Stack gap={3}>
          {relationships.map(({ relationship_id, wholesaler, status, free_delivery_enabled }) => (
            <Card key={relationship_id}>
              <Stack gap={1}>
                <ThemedText variant="subheading">{wholesaler}</ThemedText>
                <ThemedText tone="muted">{sourcingStatus(status)}</ThemedText>
                {free_delivery_enabled && <ThemedText>Free delivery may apply. Check order terms.</ThemedText>}
              </Stack>
            </Card>
          ))}
        </Stack>
      )
    }
  </QueryState>
);
