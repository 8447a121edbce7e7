/*
 * Draws a card with the photo, name, price and status of the record that a thread is about, and a
 * button to its screen. The record comes with the thread, so nothing is fetched here. Its type
 * decides the wording, whether the status is shown, and the route with its parameters.
 */
import { Button, Card, codeWords, formatUgx, type HumanChatThread, Row, Stack, ThemedText, TOKENS } from '@marevo/ui';
import { useKeyboardShown } from '@marevo/ui/useKeyboardShown';
import { StyleSheet } from 'react-native';
import { useMerchantNavigation } from '../navigation/MerchantNavigation';
import type { CommerceContext } from '../records/CommerceRecord';
import { FramedPhoto } from '../shared/FramedPhoto';

/** Above the messages of a thread: the order or listing that it is about, and the way there. */
export function CommerceThreadContext({ thread }: { thread: HumanChatThread }) {
  const { open } = useMerchantNavigation();
  // Hides the buttons while somebody types: the keyboard leaves little room for the messages.
  const isTyping = useKeyboardShown();
  // A thread about no record has null or undefined here, and then the card is left out altogether.
  const about = thread.commerce_context as CommerceContext | null | undefined;
  if (!about) return null;
  const { type, name, photo_url, price, status } = about;
  // An order shows a recorded total and no status, while a listing shows its price and, if it has
  // one, its status.
  const isOrder = type === 'PURCHASE_ORDER';
  return (
    <Card padding="sm" style={styles.card}>
      <Stack gap={3}>
        <Row>
          {photo_url && <FramedPhoto uri={photo_url} name={name} size={56} />}
          <Stack gap={1} style={styles.words}>
            <ThemedText variant="subheading">{name}</ThemedText>
            {price != null && (
              <ThemedText>{`${isOrder ? 'Recorded goods total' : 'Listing price'}: ${formatUgx(price)}`}</ThemedText>
            )}
            {!isOrder && status && <ThemedText tone="muted">{codeWords(status)}</ThemedText>}
          </Stack>
        </Row>
        {!isTyping && (
          <Button block variant="secondary" icon="package" onPress={() => open(...placeOf(about))}>
            {isOrder ? 'See order' : 'Open listing'}
          </Button>
        )}
        {!isTyping && thread.kind === 'WHOLESALE_ORDER' && (
          <ThemedText variant="caption" tone="muted">
            Order and pay only in Marevo. Use See order to check prices, quantities, payment and delivery. Never send
            your delivery PIN in chat.
          </ThemedText>
        )}
      </Stack>
    </Card>
  );
}

/**
 * Returns a route with its parameters as a pair, ready to be spread into open. A type that is
 * neither PRODUCT nor ASSET is taken for an order.
 */
function placeOf({ type, id, offerId, vertical, side }: CommerceContext): [route: string, params: object] {
  // With id p1 and offer f1 the parameters are merchantProductId p1 and offerId f1. Without an
  // offer the offerId key is absent.
  if (type === 'PRODUCT') return ['ProductWorkspace', { merchantProductId: id, ...(offerId && { offerId }) }];
  if (type === 'ASSET') return ['AssetInventory', { listingId: id, vertical }];
  return ['PurchaseOrder', { id, side }];
}

const styles = StyleSheet.create({ card: { margin: TOKENS.space[2] }, words: { flex: 1 } });
