/*
 * Shows the photo, title and price of the listing above the messages, taken from the thread that
 * the chat has already read. The buyer also gets a way to the item's own page while the listing is
 * active.
 */
import { Button, DiscoveryPhoto, formatUgx, Row, Stack, ThemedText, TOKENS, useTheme } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { getApiBaseUrl } from '../../api/baseUrl';
import type { UsedChatThread } from '../../api/calls/usedChat';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';

/** What the conversation is about. */
export function ItemStrip({ thread: { listing, you_are } }: { thread: UsedChatThread }) {
  // Both hooks stand before the early return below, because React needs the same hooks in every
  // render.
  const navigation = useNavigation<ConsumerNavigation>();
  const { surface, border } = useTheme();
  // A thread can come without a listing, and the chat then goes on without the strip.
  if (!listing) return null;
  // Without a price, the strip shows the amount 0. A buyer whose item has state 'SOLD' sees the
  // strip but no button, and so does the seller.
  const { listing_id: listingId, title, price, photo, state } = listing;
  return (
    <Row style={[styles.strip, { backgroundColor: surface, borderBottomColor: border }]}>
      {photo && (
        <DiscoveryPhoto aria-hidden uri={photo} baseUrl={getApiBaseUrl()} resizeMode="cover" style={styles.photo} />
      )}
      <Stack gap={1} style={styles.texts}>
        <ThemedText numberOfLines={2}>{title}</ThemedText>
        <ThemedText variant="numeric">{formatUgx(price ?? 0)}</ThemedText>
      </Stack>
      {you_are === 'BUYER' && state === 'ACTIVE' && (
        <Button size="sm" variant="secondary" onPress={() => navigation.navigate('UsedListing', { listingId })}>
          View item
        </Button>
      )}
    </Row>
  );
}

const styles = StyleSheet.create({
  strip: { paddingVertical: TOKENS.space[2], paddingHorizontal: TOKENS.space[4], borderBottomWidth: 1 },
  photo: { width: 64, height: 64, borderRadius: TOKENS.radius.md },
  texts: { flex: 1 },
});
