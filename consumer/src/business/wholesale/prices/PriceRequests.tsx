/*
 * Reads the price requests once and shows either the list or the one that is open. The parent
 * holds the open id, and the detail gets its request from the same query result as the list. It
 * therefore shows fresh data after each read, and the query is passed on for the detail's writes.
 */
import { Button, Card, countOf, EmptyState, QueryState, Row, Stack, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import type { BusinessPriceRequest } from '../../../records/business/wholesale';
import { BackTo } from '../../page/BackTo';
import { PriceRequestDetail } from './PriceRequestDetail';
import { sourcingStatus } from './sourcingStatus';
import { usePriceRequests } from './usePriceRequests';

interface PriceRequestsProps {
  openId?: string;
  /**
   * Called without an id to go back to the list.
   */
  onOpen: (requestId?: string) => void;
}

/** The price requests of the business, or the open one. */
export function PriceRequests({ openId, onOpen }: PriceRequestsProps) {
  const query = usePriceRequests();
  return (
    <QueryState query={query}>
      {({ rfqs }) => {
        // With no id, or an id that the list doesn't contain, this finds nothing and the list
        // shows. A request that drops out of the data therefore closes by itself.
        const open = rfqs.find(({ rfq_id }) => rfq_id === openId);
        if (!open) return <RequestList requests={rfqs} onOpen={onOpen} />;
        // The key ties the detail's state to one request, so a step opened for one can't carry
        // over to another.
        return (
          <Stack gap={2}>
            <BackTo label="Back to requests" onBack={() => onOpen()} />
            <PriceRequestDetail key={open.rfq_id} request={open} query={query} />
          </Stack>
        );
      }}
    </QueryState>
  );
}

interface RequestListProps {
  requests: readonly BusinessPriceRequest[];
  onOpen: (requestId: string) => void;
}

function RequestList({ requests, onOpen }: RequestListProps) {
  if (requests.length === 0) {
    return <EmptyState compact title="No price requests yet. Find goods or open a shopping list to ask for prices." />;
  }
  return (
    <Stack gap={3}>
      {requests.map(({ rfq_id, other_party, status, lines }) => {
        // The card cuts these names to one line, while the button's `about` gets them in full.
        const goods = lines.map(({ product_name }) => product_name).join(', ');
        return (
          <Card key={rfq_id}>
            <Row>
              <Stack gap={1} style={styles.words}>
                <ThemedText variant="subheading">{other_party}</ThemedText>
                <ThemedText>{`${sourcingStatus(status)} · ${countOf(lines.length, 'product', 'goods')}`}</ThemedText>
                <ThemedText variant="bodySmall" tone="muted" numberOfLines={1}>
                  {goods}
                </ThemedText>
              </Stack>
              <Button variant="secondary" size="sm" about={`${other_party}, ${goods}`} onPress={() => onOpen(rfq_id)}>
                Open
              </Button>
            </Row>
          </Card>
        );
      })}
    </Stack>
  );
}

const styles = StyleSheet.create({ words: { flex: 1 } });
