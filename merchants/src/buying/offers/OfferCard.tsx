/*
 * Draws one wholesale offer as a card that can be pressed as a whole: photo, name, part details,
 * price, smallest order, stock and shop. The wording comes from the helpers in offerWords, and the
 * card decides which lines appear. Pressing passes the offer's id to `onOpen`, whether or not the
 * goods can be bought.
 */
import {
  Card,
  DiscoveryPhoto,
  MediaPlaceholder,
  MetaText,
  NameText,
  Pressable,
  PriceText,
  ThemedText,
  TOKENS,
} from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet } from 'react-native';
import { getBaseUrl } from '../../api/clientSession';
import type { WholesaleOfferRow } from '../../records/WholesaleOffer';
import { useAssistedWholesaleUI } from '../../session/MerchantAuthContext';
import { partIdentification } from '../../spareParts/partRules';
import { hasEnough, offerPrice, priceUnit, smallestOrder, stockText } from './offerWords';

interface OfferCardProps {
  offer: WholesaleOfferRow;
  /**
   * Passed on to the wording of the smallest order, and it also lets the product pack line appear
   * when the offer has a pack.
   */
  isHealth: boolean;
  /**
   * Takes the id, so that one function can serve all the cards of a list.
   */
  onOpen: (offerId: string) => void;
}

/** What one shop asks for goods at its smallest order. */
export function OfferCard({ offer, isHealth, onOpen }: OfferCardProps) {
  const { wholesale_offer_id: id, name, pack, price_at_minimum, wholesaler } = offer;
  const { focusRing, handlers } = useHighlight();
  const stock = stockText(offer);
  // This changes just the words at the foot of the card: "See price & buy" needs both this and
  // enough stock, otherwise it says "See product".
  const mayBuy = useAssistedWholesaleUI() === null;
  // A screen reader gets the label in place of the texts inside, so the hint has to carry the
  // price and the shop.
  return (
    <Pressable
      testID={`offer-${id}`}
      accessibilityRole="button"
      accessibilityLabel={name}
      accessibilityHint={`${offerPrice(offer)}, ${wholesaler.business_name}`}
      onPress={() => onOpen(id)}
      {...handlers}
      style={[styles.frame, focusRing]}
    >
      <Card padding="sm" style={styles.card}>
        <DiscoveryPhoto
          uri={offer.photo_url}
          baseUrl={getBaseUrl()}
          resizeMode="contain"
          accessibilityLabel={name}
          fallback={<MediaPlaceholder height={140} />}
          style={styles.photo}
        />
        <NameText>{name}</NameText>
        {partIdentification(offer.part_details ?? {}).map((line) => (
          <ThemedText key={line} variant="bodySmall">
            {line}
          </ThemedText>
        ))}
        <PriceText>{offerPrice(offer)}</PriceText>
        <ThemedText variant="bodySmall">{priceUnit(offer)}</ThemedText>
        <ThemedText variant="bodySmall">{smallestOrder(offer, isHealth)}</ThemedText>
        {isHealth && pack && (
          <ThemedText variant="bodySmall">{`Product pack: ${pack.quantity} ${pack.unit ?? ''}`}</ThemedText>
        )}
        {price_at_minimum?.source === 'NEGOTIATED' && <ThemedText variant="label">Your special price</ThemedText>}
        {stock && (
          <ThemedText variant="bodySmall" tone={hasEnough(offer) ? 'default' : 'alert'}>
            {stock}
          </ThemedText>
        )}
        <MetaText>{[wholesaler.business_name, wholesaler.city].filter(Boolean).join(' · ')}</MetaText>
        <ThemedText variant="label" tone="accent" style={styles.action}>
          {mayBuy && hasEnough(offer) ? 'See price & buy' : 'See product'}
        </ThemedText>
      </Card>
    </Pressable>
  );
}

/**
 * Frame and card both have to grow: the automatic margin of `action` can push it down only if the
 * card fills the height its neighbours give it.
 */
const styles = StyleSheet.create({
  frame: { flexGrow: 1, borderRadius: TOKENS.radius.lg },
  card: { flexGrow: 1, gap: 4 },
  photo: { width: '100%', height: 140, borderRadius: TOKENS.radius.md },
  // At the foot of the card, so that neighbours are level.
  action: { marginTop: 'auto', paddingTop: 6, fontWeight: '700' },
});
