/*
 * Draws one product of a store as a tile that calls `onOpen` when pressed. Price, campaign and
 * stock are worked out first, because they are needed twice: joined into one label for the whole
 * link, and as separate lines on the tile. A missing photo is replaced by a placeholder of the
 * same shape.
 */
import { DiscoveryPhoto, formatUgx, MediaPlaceholder, NameText, PriceText, ThemedText, TOKENS } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { getApiBaseUrl } from '../../api/baseUrl';
import { campaignFromOnePiece, effectivePrice } from '../../records/goods/merchantOffer';
import type { StoreListing } from '../../records/goods/shops';
import { CampaignLines } from '../../shared/CampaignLines';
import { CardLink } from '../../shared/CardLink';
import { joined } from '../../texts/joined';

interface StoreProductCardProps {
  listing: StoreListing;
  onOpen: () => void;
}

/** A product on a store's shelves. */
export function StoreProductCard({ listing, onOpen }: StoreProductCardProps) {
  const { name, photo_url, availability_status, campaign_label } = listing;
  // The price for one piece: 4,000 in a campaign that starts at one piece, but the usual 5,000 if
  // it starts at two.
  const price = formatUgx(effectivePrice(listing));
  const campaign = campaignFromOnePiece(campaign_label);
  // Another status adds no note. A product that is out of stock can still be opened.
  const isSoldOut = availability_status === 'UNAVAILABLE';
  return (
    <CardLink
      label={joined([name, price, campaign && `campaign ${campaign.name}`, isSoldOut && 'out of stock'], ', ')}
      onPress={onOpen}
      style={styles.link}
    >
      <DiscoveryPhoto
        uri={photo_url}
        baseUrl={getApiBaseUrl()}
        accessibilityLabel={`Photo of ${name}`}
        fallback={<MediaPlaceholder style={styles.photo} />}
        style={styles.photo}
      />
      <NameText lines={2}>{name}</NameText>
      <PriceText>{price}</PriceText>
      <CampaignLines label={campaign_label} />
      {isSoldOut && (
        <ThemedText variant="bodySmall" tone="muted">
          Out of stock
        </ThemedText>
      )}
    </CardLink>
  );
}

const styles = StyleSheet.create({
  link: { flexGrow: 1 },
  photo: { width: '100%', aspectRatio: 1, borderRadius: TOKENS.radius.md },
});
