/*
 * Shows one request with its status, its offers and, while the server allows it, a button to
 * cancel it. Cancelling is handled here, and the remaining actions are passed on to the offers.
 * Messages are sorted by id, so one about an offer appears at that offer and not at the foot of
 * the card.
 */
import { Badge, Button, Card, Divider, lookUp, Row, Stack, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import type { ProductRequest } from '../../api/calls/productRequests';
import { RequestNote } from './RequestNote';
import { RequestOffer } from './RequestOffer';
import { hasGoodNews, PRODUCT_REQUEST_STATUS_LABEL, requestFacts } from './requestWords';
import type { RequestActions } from './useRequestActions';

interface RequestCardProps {
  request: ProductRequest;
  actions: RequestActions;
}

export function RequestCard({ request, actions: { cancelling, cancel, ...actions } }: RequestCardProps) {
  const { request_id, product_name, status, description, offers, can_cancel } = request;
  // A status without a label reads "In progress". The line about missing offers needs can_cancel
  // too, so a request that has ended without offers does not seem to be still waiting. While one
  // request is being cancelled, the cancel buttons of all cards are off, but just the one with
  // that id shows it is loading.
  return (
    <Card>
      <Stack gap={2}>
        <Row align="flex-start" justify="space-between">
          <ThemedText variant="subheading" style={styles.name}>
            {product_name}
          </ThemedText>
          <Badge tone={hasGoodNews(request) ? 'success' : 'neutral'}>
            {lookUp(PRODUCT_REQUEST_STATUS_LABEL, status) ?? 'In progress'}
          </Badge>
        </Row>
        <ThemedText variant="bodySmall" tone="muted">
          {requestFacts(request)}
        </ThemedText>
        {description ? <ThemedText>{description}</ThemedText> : null}
        {offers.length === 0 && can_cancel && (
          <ThemedText variant="bodySmall">No merchant has made an offer yet.</ThemedText>
        )}
        {offers.map((offer) => (
          <Stack key={offer.offer_id} gap={2}>
            <Divider />
            <RequestOffer offer={offer} actions={actions} />
          </Stack>
        ))}
        {can_cancel && (
          <Button
            variant="secondary"
            size="sm"
            loading={cancelling === request_id}
            disabled={cancelling !== undefined}
            onPress={() => cancel(request_id)}
          >
            Cancel request
          </Button>
        )}
        <RequestNote said={actions.said} at={request_id} />
      </Stack>
    </Card>
  );
}

/**
 * Lets a long product name give way, so that the badge beside it keeps its room.
 */
const styles = StyleSheet.create({ name: { flexShrink: 1 } });
