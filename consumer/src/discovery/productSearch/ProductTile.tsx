/*
 * Draws one found product as a tile. Price, campaign, stock, shop and video come from the first
 * entry in `merchants`; the others add only to the count. The photo and texts form one link to the
 * product, while the shop link and the video stand outside it, so that each has its own press.
 */
import {
  Badge,
  countOf,
  DiscoveryPhoto,
  formatUgx,
  lookUp,
  MediaPlaceholder,
  MetaText,
  NameText,
  PriceText,
  Row,
  ThemedText,
  TOKENS,
} from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import { getApiBaseUrl } from '../../api/baseUrl';
import type { FoundOffer, FoundProduct } from '../../api/calls/search';
import { ProductVideo } from '../../product/videos/ProductVideo';
import { effectivePrice } from '../../records/goods/merchantOffer';
import { CampaignLines } from '../../shared/CampaignLines';
import { CardLink } from '../../shared/CardLink';
import { VisitStoreLink } from '../../shared/VisitStoreLink';
import { joined } from '../../texts/joined';
import { HIGHLIGHT_LABEL, offerFacts } from '../../texts/searchOffer';
import { StockBadge } from '../cards/StockBadge';

interface ProductTileProps {
  product: FoundProduct;
  onOpen: () => void;
}

/** A product that was found, with its first offer, that shop and its video. */
export function ProductTile({ product, onOpen }: ProductTileProps) {
  const { product_id, name, photo_url, merchants } = product;
  // Undefined for a product without merchants. The tile then shows a dash for the price and leaves
  // out the parts that need an offer.
  const offer = merchants[0];
  // The campaign price counts if it holds for one piece: 24000 instead of 26000 at a minimum of 1,
  // but still 26000 at a minimum of 3.
  const price = offer ? formatUgx(effectivePrice(offer)) : '—';
  const sellers = sellersText(merchants.length);
  return (
    <View style={styles.tile}>
      <CardLink
        testID={`product-${product_id}`}
        label={joined([name, price, offer?.sponsored && 'Sponsored', sellers], ', ')}
        onPress={onOpen}
        style={styles.link}
      >
        <DiscoveryPhoto
          uri={photo_url}
          baseUrl={getApiBaseUrl()}
          resizeMode="contain"
          accessibilityLabel={name}
          fallback={<MediaPlaceholder label="No product photo" style={styles.photo} />}
          style={styles.photo}
        />
        {offer?.sponsored && <Badge testID={`sponsored-${product_id}`}>Sponsored</Badge>}
        <NameText lines={2}>{name}</NameText>
        <PriceText>{price}</PriceText>
        {offer && <CampaignLines label={offer.campaign_label} testID={`campaign-${product_id}`} />}
        <MetaText>{sellers}</MetaText>
        {offer && <OfferNotes offer={offer} testID={`facts-${product_id}`} />}
      </CardLink>
      {offer && (
        <VisitStoreLink merchantId={offer.merchant_id} merchantName={offer.business_name} label={offer.business_name} />
      )}
      {offer?.video && (
        <ProductVideo key={offer.video.url} compact video={offer.video} title={`${name} from ${offer.business_name}`} />
      )}
    </View>
  );
}

/**
 * 0 gives "Unavailable", 1 gives "1 merchant" and 2 gives "2 merchants".
 */
const sellersText = (count: number) => (count === 0 ? 'Unavailable' : countOf(count, 'merchant'));

function OfferNotes({ offer, testID }: { offer: FoundOffer; testID: string }) {
  const facts = offerFacts(offer);
  // A highlight without a known label becomes an empty list, which `flatMap` drops, so no blank
  // badge appears.
  const highlights = (offer.highlights ?? []).flatMap((one) => lookUp(HIGHLIGHT_LABEL, one) ?? []);
  return (
    <>
      <StockBadge availability_status={offer.availability_status} />
      {facts.length > 0 && (
        <ThemedText variant="bodySmall" tone="muted" testID={testID}>
          {facts.join(' · ')}
        </ThemedText>
      )}
      {highlights.length > 0 && (
        <Row wrap gap={1}>
          {highlights.map((label) => (
            <Badge key={label}>{label}</Badge>
          ))}
        </Row>
      )}
    </>
  );
}

/**
 * As the link grows within the tile, it takes up spare height and pushes the shop link to the
 * bottom.
 */
const styles = StyleSheet.create({
  tile: { flexGrow: 1, gap: 4 },
  link: { flexGrow: 1 },
  photo: { width: '100%', aspectRatio: 1, borderRadius: TOKENS.radius.md },
});
