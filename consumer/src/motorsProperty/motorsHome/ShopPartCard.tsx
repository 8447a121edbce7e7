/*
 * Draws one shop listing as a pressable card with photo, name, price, condition, seller and stock.
 * The frame's label joins the same facts into one sentence, so the card can be announced and found
 * as a whole.
 */
import { Badge, formatUgx, MetaText, NameText, PriceText } from '@marevo/ui';
import type { ListingSearchRow } from '../../api/calls/listings';
import { Frame } from '../../search/cards/Frame';
import { Photo } from '../../search/cards/Photo';
import { stockBadge } from '../../search/cards/stockBadge';
import { joined } from '../../texts/joined';

interface ShopPartCardProps {
  part: ListingSearchRow;
  onPress: () => void;
}

/** A part that a shop sells. Its condition is always told: many parts were used before. */
export function ShopPartCard({ part, onPress }: ShopPartCardProps) {
  const { merchant_product_id, name, price, condition_label, merchant_name, photo_url, availability } = part;
  // `||` rather than `??`, so that an empty label also counts as not stated.
  const condition = condition_label || 'Condition not stated';
  // May be undefined, in which case the card has no badge.
  const stock = stockBadge(availability);
  return (
    <Frame
      testID={`part-${merchant_product_id}`}
      label={joined([name, formatUgx(price), condition, `from ${merchant_name}`, stock?.label], ', ')}
      onPress={onPress}
    >
      <Photo uri={photo_url} />
      <NameText>{name}</NameText>
      <PriceText>{formatUgx(price)}</PriceText>
      <MetaText>{condition}</MetaText>
      <MetaText>{merchant_name}</MetaText>
      {stock && <Badge tone={stock.tone}>{stock.label}</Badge>}
    </Frame>
  );
}
