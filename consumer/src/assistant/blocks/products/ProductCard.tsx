/*
 * Draws one offer as a card: photo, badges, name and price on top, then the seller line, videos,
 * facts, rating, freshness, reasons and buttons. The offer arrives with its lists already
 * normalised by cardsOf, which is why they are read here without null checks. Small functions
 * below the component turn the offer into lines of text, while cardFacts and cardVideos derive the
 * remaining content. The component keeps no state; ctx and presentation pass through to the
 * buttons.
 */
import { Badge, Card, countOf, formatUgx, lookUp, Row, Stack, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { ProductVideoGallery } from '../../../product/videos/ProductVideoGallery';
import { amountOf } from '../../../records/assistant/blockFields';
import { joined } from '../../../texts/joined';
import { AVAILABILITY_COPY } from '../../../texts/offerComparison';
import { deliveryFeeFrom } from '../../../texts/offerReasons';
import { HIGHLIGHT_LABEL } from '../../../texts/searchOffer';
import type { ShopAssistantBlockContext } from '../BlockContext';
import { BlockPhoto } from '../BlockPhoto';
import { ReasonLines } from '../ReasonLines';
import { ageText } from './ageText';
import { CardButtons } from './CardButtons';
import { cardFacts } from './cardFacts';
import { cardVideos } from './cardVideo';
import type { ShopAssistantCard } from './ShopAssistantCard';

interface ProductCardProps {
  card: ShopAssistantCard;
  /**
   * Not read here. It stays unknown because it is handed straight to CardButtons.
   */
  presentation: unknown;
  ctx: ShopAssistantBlockContext;
}

export function ProductCard({ card, presentation, ctx }: ProductCardProps) {
  // The id is also part of the test ids, which keeps the badges, facts and ratings of several
  // cards on one screen apart.
  const { merchant_product_id: id, name, merchant_name, sponsored, highlights, reasons, trade_offs } = card;
  // Computed before rendering so that an offer without facts gets no empty line of text.
  const facts = cardFacts(card);
  return (
    <Card testID={`card-${id}`}>
      <Stack gap={2}>
        <Row gap={3} align="flex-start">
          <BlockPhoto uri={card.photo_url} name={name} width={PHOTO_SIZE} height={PHOTO_SIZE} />
          <Stack gap={1} style={styles.head}>
            {(sponsored || highlights.length > 0) && (
              <Row gap={1} wrap>
                {sponsored && <Badge testID={`sponsored-${id}`}>Sponsored</Badge>}
                {highlights.map((code) => (
                  <Badge key={code} tone="info" testID={`highlight-${code}-${id}`}>
                    {lookUp(HIGHLIGHT_LABEL, code) ?? code}
                  </Badge>
                ))}
              </Row>
            )}
            <ThemedText variant="subheading" numberOfLines={3}>
              {name}
            </ThemedText>
            <ThemedText variant="heading">{formatUgx(amountOf(card.price))}</ThemedText>
          </Stack>
        </Row>
        <ThemedText variant="bodySmall">{merchantLine(card)}</ThemedText>
        <ProductVideoGallery
          videos={cardVideos(card)}
          title={merchant_name ? `${name} from ${merchant_name}` : name}
          testID={`video-play-${id}`}
        />
        {facts.length > 0 && (
          <ThemedText variant="bodySmall" testID={`facts-${id}`}>
            {facts.join(' · ')}
          </ThemedText>
        )}
        <ThemedText variant="bodySmall" testID={`rating-${id}`}>
          {ratingText(card)}
        </ThemedText>
        <ThemedText variant="caption" tone="muted">
          {freshness(card)}
        </ThemedText>
        <ReasonLines reasons={reasons} tradeOffs={trade_offs} />
        <CardButtons card={card} presentation={presentation} ctx={ctx} />
      </Stack>
    </Card>
  );
}

/**
 * Builds the line about the seller from codes in the reasons and trade-offs, since the card has no
 * field of its own for opening hours or the fee.
 */
function merchantLine({ merchant_name, reasons, trade_offs, availability }: ShopAssistantCard): string {
  // "Open now" wins if both codes are present. With neither code nothing is said about opening,
  // because a missing code does not mean that the shop is closed.
  const isOpen = reasons.some(({ code }) => code === 'SELLER_OPEN');
  const isClosed = trade_offs.some(({ code }) => code === 'SELLER_CLOSED_UNTIL');
  // The fee may be stated as a reason or as a trade-off, so both lists are searched together. Null
  // means that none is stated; the test against null below still lets a fee of 0 appear.
  const fee = deliveryFeeFrom([...reasons, ...trade_offs]);
  const parts = [
    merchant_name,
    isOpen ? 'Open now' : isClosed && 'Closed right now',
    availability && lookUp(AVAILABILITY_COPY, availability),
    fee !== null && `Delivery ${formatUgx(fee)}`,
  ];
  return joined(parts, ' · ');
}

/**
 * The rating may be a number or a string, so it is converted first: "4.567" shows as 4.6. Null
 * converts to 0 and undefined to NaN, and both fail the comparison, as does a review count of 0,
 * which leaves "No reviews yet".
 */
const ratingText = ({ rating, review_count: count }: ShopAssistantCard): string =>
  Number(rating) > 0 && count
    ? `★ ${Number(rating).toFixed(1)} · ${countOf(count, 'verified review')}`
    : 'No reviews yet';

/**
 * A missing price check is passed over, but a missing stock confirmation is spelled out, so that
 * silence can't be taken for confirmed stock.
 */
function freshness({ checked_at, availability_confirmed_at: confirmed }: ShopAssistantCard): string {
  const parts = [
    checked_at && `Price checked ${ageText(checked_at)}`,
    confirmed ? `stock confirmed by the merchant ${ageText(confirmed)}` : 'stock not yet confirmed by the merchant',
    'delivery time estimate not available',
  ];
  return joined(parts, ' · ');
}

/**
 * Width and height of the square photo. The component reads it while rendering, after the module
 * has loaded, so it may stand below.
 */
const PHOTO_SIZE = 96;

const styles = StyleSheet.create({ head: { flex: 1 } });
