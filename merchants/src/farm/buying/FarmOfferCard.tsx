/*
 * Draws one offer as a card with its price, smallest amount and seller, and a button that passes
 * the id of the offer to the caller. The card is wrapped in memo, so it renders again only when
 * one of its props changes.
 */
import { Button, Card, DiscoveryPhoto, formatUgx, Stack, ThemedText, TOKENS } from '@marevo/ui';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { getBaseUrl } from '../../api/clientSession';
import type { FarmOffer } from './farmOfferPage';

interface FarmOfferCardProps {
  offer: FarmOffer;
  /**
   * Pass a stable function: a new one at each render would undo the memo.
   */
  onOpen: (offerId: string) => void;
}

/** What one supplier asks for goods, before any price of the buyer's own. */
export const FarmOfferCard = memo(({ offer, onOpen }: FarmOfferCardProps) => {
  // Photo and pack are left out when empty. An offer without a city shows only the supplier, with
  // no dot after it, because empty parts are filtered out before joining.
  const { id, name, photo, pack, price, unit, minimum, supplier, city } = offer;
  return (
    <Card>
      <Stack gap={2}>
        {photo && <DiscoveryPhoto uri={photo} baseUrl={getBaseUrl()} resizeMode="contain" style={styles.photo} />}
        <ThemedText variant="heading" accessibilityRole="text">
          {name}
        </ThemedText>
        {pack && <ThemedText>{pack}</ThemedText>}
        <ThemedText>{`${formatUgx(price)} per ${unit} · standard price`}</ThemedText>
        <ThemedText>{`Buy at least ${minimum}`}</ThemedText>
        <ThemedText tone="muted">{[supplier, city].filter(Boolean).join(' · ')}</ThemedText>
        <Button block about={`${name}, ${supplier}`} onPress={() => onOpen(id)}>
          Open offer
        </Button>
      </Stack>
    </Card>
  );
});

const styles = StyleSheet.create({ photo: { width: '100%', height: 120, borderRadius: TOKENS.radius.md } });
