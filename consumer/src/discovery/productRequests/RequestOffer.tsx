/*
 * Shows what a merchant offers and, while the offer is open, lets the customer accept it, decline
 * it or look at the product. The answers run in the shared actions, which report back through
 * answering and said. Once the list has been read again and the offer is no longer open, the
 * buttons go and its status joins the line of facts.
 */
import { Badge, Button, formatUgx, Row, Stack, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { ProductRequestOffer } from '../../api/calls/productRequests';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { RequestNote } from './RequestNote';
import { isOpenOffer, requestOfferFacts } from './requestWords';
import type { RequestActions } from './useRequestActions';

interface RequestOfferProps {
  offer: ProductRequestOffer;
  actions: Pick<RequestActions, 'said' | 'answering' | 'accept' | 'decline'>;
}

/** A merchant's offer, with the customer's answers to it. */
export function RequestOffer({ offer, actions: { said, answering, accept, decline } }: RequestOfferProps) {
  // Taken from the navigation context, so the cards above need not pass it down.
  const navigation = useNavigation<ConsumerNavigation>();
  const { offer_id, product_id, price, condition_label, merchant_verified, message, cannot_accept_reason } = offer;
  // True while any offer is being answered, also one in another card, since the actions are
  // shared.
  const isBusy = answering !== undefined;
  // The loading mark compares answering with the verb and the id: "accept o1" marks Accept at
  // offer o1 and nothing else. Accept also needs the server's can_accept, while Decline does not,
  // so an offer that can't be accepted can still be turned down. "View product" stays usable
  // during an answer.
  return (
    <Stack gap={2}>
      <Row wrap gap={2}>
        <ThemedText variant="numeric">{`${formatUgx(price)} each`}</ThemedText>
        {condition_label ? <Badge>{condition_label}</Badge> : null}
        {merchant_verified && <Badge tone="success">Verified merchant</Badge>}
      </Row>
      <ThemedText variant="bodySmall" tone="muted">
        {requestOfferFacts(offer)}
      </ThemedText>
      {message ? <ThemedText>{message}</ThemedText> : null}
      {cannot_accept_reason ? (
        <ThemedText variant="bodySmall" tone="muted">
          {cannot_accept_reason}
        </ThemedText>
      ) : null}
      {isOpenOffer(offer) && (
        <Row gap={2} evenButtons>
          <Button
            size="sm"
            loading={answering === `accept ${offer_id}`}
            disabled={!offer.can_accept || isBusy}
            onPress={() => accept(offer)}
          >
            Accept and go to cart
          </Button>
          <Button
            variant="secondary"
            size="sm"
            loading={answering === `decline ${offer_id}`}
            disabled={isBusy}
            onPress={() => decline(offer_id)}
          >
            Decline
          </Button>
          <Button
            variant="secondary"
            size="sm"
            onPress={() => navigation.navigate('ProductDetail', { productId: product_id })}
          >
            View product
          </Button>
        </Row>
      )}
      <RequestNote said={said} at={offer_id} />
    </Stack>
  );
}
