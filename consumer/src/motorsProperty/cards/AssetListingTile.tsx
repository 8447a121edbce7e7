/*
 * Draws a vehicle or a property as a card with one common layout, for lists where both may appear.
 * The words come from the helpers in assetWords, and the same headline, price, facts and place
 * feed both the visible text and the sentence given to screen readers.
 */
import { Badge, CardBadges, MetaText, NameText, PriceText } from '@marevo/ui';
import type { AssetListingSummary } from '../../records/assets/AssetListing';
import { Frame } from '../../search/cards/Frame';
import { Photo } from '../../search/cards/Photo';
import { joined } from '../../texts/joined';
import { assetFacts, assetHeadline, assetKind, assetPlace, assetPrice } from './assetWords';
import { CompareBadge, type CompareChoice, compareText } from './CompareBadge';

interface AssetListingTileProps {
  listing: AssetListingSummary;
  onPress: () => void;
  compareSelected?: CompareChoice;
}

/** A vehicle or a property among other results. */
export function AssetListingTile({ listing, onPress, compareSelected }: AssetListingTileProps) {
  const { listingId, vertical, state, media, seller, sponsored } = listing;
  const isVehicle = vertical === 'MOTORS';
  const place = assetPlace(listing);
  const facts = assetFacts(listing);
  const headline = assetHeadline(listing);
  const price = assetPrice(listing);
  const sellerWord = seller?.channel === 'C2C' ? 'Private seller' : 'Business';
  // The order here is the order of reading, and parts that are missing drop out without leaving a
  // comma. "Price on request" gets a small letter because it stands inside a sentence; "UGX 5,000"
  // has nothing to replace and stays the same.
  const sentence = [
    compareText(compareSelected),
    headline,
    price.replace('Price on', 'price on'),
    ...facts,
    place,
    sellerWord,
    sponsored && 'Sponsored',
  ];
  // Only a vehicle falls back on its second photo here.
  return (
    <Frame testID={`asset-card-${listingId}`} label={joined(sentence, ', ')} onPress={onPress}>
      <Photo uri={media?.[0]?.url} fallbackUri={isVehicle ? media?.[1]?.url : null} />
      <CompareBadge selected={compareSelected} />
      <CardBadges>
        <Badge>{assetKind(listing)}</Badge>
        {isVehicle && state === 'UNDER_OFFER' && <Badge>Sale in progress</Badge>}
        {sponsored && <Badge>Sponsored</Badge>}
      </CardBadges>
      <NameText>{headline}</NameText>
      <PriceText>{price}</PriceText>
      <MetaText>{facts.join(' · ') || (isVehicle ? '' : place)}</MetaText>
      <MetaText>{joined([place, sellerWord], ' · ')}</MetaText>
    </Frame>
  );
}
