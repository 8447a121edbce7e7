/*
 * Draws one shop's offer as a pressable card that hands its whole listing to onOpen. Name, price
 * and shop are drawn for every row, while badges, city, stars and restock note need a value in it.
 * For a listing on offer, a second component decides between campaign savings, a struck-out
 * regular price and nothing. The card as a whole carries one spoken label.
 */
import {
  Badge,
  CampaignBadge,
  CampaignSavings,
  DiscoveryPhoto,
  formatUgx,
  MediaPlaceholder,
  MetaText,
  NameText,
  PriceText,
  ThemedText,
  TOKENS,
} from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { getApiBaseUrl } from '../../api/baseUrl';
import type { ListingSearchRow } from '../../api/calls/listings';
import { campaignFromOnePiece } from '../../records/goods/merchantOffer';
import { stockBadge } from '../../search/cards/stockBadge';
import { CardLink } from '../../shared/CardLink';

interface ListingCardProps {
  listing: ListingSearchRow;
  onOpen: (listing: ListingSearchRow) => void;
}

/** One shop's offer in a list of goods. */
export function ListingCard({ listing, onOpen }: ListingCardProps) {
  const { name, price, merchant_name, merchant_city, merchant_verified, condition_label, rating, restock_note } =
    listing;
  const stock = stockBadge(listing.availability);
  // A rating with a count of 0 gives no stars, since no one stands behind its average. An average
  // of 4.5 from 12 ratings reads "4.5 out of 5 (12)".
  const stars = rating && rating.count > 0 ? `${rating.average} out of 5 (${rating.count})` : undefined;
  return (
    <CardLink
      testID={`listing-${listing.merchant_product_id}`}
      role="button"
      label={listingName(listing)}
      onPress={() => onOpen(listing)}
      style={styles.frame}
    >
      <DiscoveryPhoto
        uri={listing.photo_url}
        baseUrl={getApiBaseUrl()}
        resizeMode="contain"
        accessibilityLabel={name}
        fallback={<MediaPlaceholder label="No product photo" style={styles.photo} />}
        style={styles.photo}
      />
      <NameText>{name}</NameText>
      <PriceText>{formatUgx(price)}</PriceText>
      {listing.on_offer && <Offer listing={listing} />}
      {condition_label ? <Badge>{condition_label}</Badge> : null}
      {stock && <Badge tone={stock.tone}>{stock.label}</Badge>}
      <MetaText>{merchant_verified ? `${merchant_name} · Verified` : merchant_name}</MetaText>
      {merchant_city ? <MetaText>{merchant_city}</MetaText> : null}
      {stars && <MetaText>{stars}</MetaText>}
      {restock_note ? <MetaText>{restock_note}</MetaText> : null}
    </CardLink>
  );
}

/** What the customer saves. A campaign that asks for several pieces says nothing about the price of one. */
function Offer({ listing: { campaign, regular_price } }: Pick<ListingCardProps, 'listing'>) {
  const applied = campaignFromOnePiece(campaign);
  // A campaign that doesn't hold for one piece hides the regular price too: with a min_quantity of
  // 3, a regular price of 30000 isn't shown. Without any campaign the regular price can still be
  // struck out below.
  if (campaign && !applied) return null;
  return (
    <>
      {applied?.reference_price ? (
        <CampaignSavings label={applied} />
      ) : regular_price ? (
        <ThemedText variant="bodySmall" tone="muted" style={styles.before}>
          {formatUgx(regular_price)}
        </ThemedText>
      ) : null}
      {applied && <CampaignBadge label={applied} />}
    </>
  );
}

/** An offer in one sentence, for those who hear the screen. */
function listingName({ name, price, merchant_name, merchant_city }: ListingSearchRow): string {
  // The filter drops a missing city, so that no stray comma is left at the end: "Rice 3, UGX
  // 24,500, from Owino Traders".
  return [name, formatUgx(price), `from ${merchant_name}`, merchant_city].filter(Boolean).join(', ');
}

/**
 * The frame has the same grow, basis and greatest width as the empty place beside a lone last card
 * in ListingCards. Change both together, or that card no longer keeps to its column.
 */
const styles = StyleSheet.create({
  frame: { flexGrow: 1, flexBasis: '47%', maxWidth: 320 },
  photo: { width: '100%', aspectRatio: 1, borderRadius: TOKENS.radius.md },
  before: { textDecorationLine: 'line-through' },
});
