/*
 * Draws a product as a pressable card with the price, seller and state of the first offer in its
 * list. The other offers are only counted, so the order of merchants decides what is seen. Without
 * offers the card still shows and can be pressed, but names no seller.
 */
import { Badge, countOf, formatUgx, MetaText, NameText, PriceText } from '@marevo/ui';
import type { FoundOffer, FoundProduct } from '../../api/calls/search';
import { effectivePrice } from '../../records/goods/merchantOffer';
import { Frame } from '../../search/cards/Frame';
import { Photo } from '../../search/cards/Photo';
import { CampaignLines } from '../../shared/CampaignLines';
import { StockBadge } from './StockBadge';

interface ShopProductCardProps {
  product: FoundProduct;
  onPress: () => void;
}

/** A product with the first shop's offer. */
export function ShopProductCard({ product, onPress }: ShopProductCardProps) {
  const { product_id, name, photo_url, merchants } = product;
  const offer = merchants[0];
  // A campaign price counts here only if one piece gets it: 24,000 instead of 26,000 with a
  // minimum of 1, but not with a minimum of 3.
  const price = offer ? formatUgx(effectivePrice(offer)) : 'Price unavailable';
  const seller = offer ? ` from ${offer.business_name}${offer.sponsored ? ', Sponsored' : ''}` : '';
  return (
    <Frame testID={`shop-card-${product_id}`} label={`${name}, ${price}${seller}`} onPress={onPress}>
      <Photo uri={photo_url} />
      <NameText>{name}</NameText>
      {offer?.sponsored && <Badge>Sponsored</Badge>}
      <PriceText>{price}</PriceText>
      {offer && <Offer offer={offer} others={merchants.length - 1} />}
    </Frame>
  );
}

/**
 * A budget status other than these two adds no badge. Three merchants make others 2, which reads
 * "Owino Traders + 2 more offers"; a single one shows just the name.
 */
function Offer({ offer, others }: { offer: FoundOffer; others: number }) {
  const { budget_status, availability_status, business_name } = offer;
  return (
    <>
      <CampaignLines label={offer.campaign_label} />
      {budget_status === 'OVER' && <Badge tone="alert">Over your budget</Badge>}
      {budget_status === 'UNKNOWN' && <Badge>Budget not confirmed</Badge>}
      <StockBadge availability_status={availability_status} />
      <MetaText>{others > 0 ? `${business_name} + ${countOf(others, 'more offer')}` : business_name}</MetaText>
    </>
  );
}
