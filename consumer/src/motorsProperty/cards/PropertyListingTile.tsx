/*
 * Draws a property as a card that is a link in ordinary use and a choice while listings are
 * compared. The price comes first in the visible text and the title second, whereas the sentence
 * for screen readers begins with the comparison, if any, and the title. Sponsorship and an offer
 * under way are shown as badges and also spoken.
 */
import { Badge, CardBadges, codeWords, MetaText, NameText, PriceText, useWideLayout } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import type { AssetListingSummary } from '../../records/assets/AssetListing';
import { Photo } from '../../search/cards/Photo';
import { CardLink } from '../../shared/CardLink';
import { joined } from '../../texts/joined';
import { assetPlace, assetPrice, propertyTileFacts } from './assetWords';
import { CompareBadge, type CompareChoice, compareText } from './CompareBadge';

interface PropertyListingTileProps {
  listing: AssetListingSummary;
  onPress: () => void;
  compareSelected?: CompareChoice;
}

/** A property in the property market's own list. */
export function PropertyListingTile({ listing, onPress, compareSelected }: PropertyListingTileProps) {
  const { listingId, title, kind, state, media, seller, negotiable, sponsored } = listing;
  const isWide = useWideLayout();
  const isUnderOffer = state === 'UNDER_OFFER';
  const price = assetPrice(listing);
  // The fallback keeps both the place line and the spoken sentence from having a gap when town and
  // district are missing.
  const place = assetPlace(listing) || 'Location not provided';
  const facts = propertyTileFacts(listing);
  const sentence = [
    compareText(compareSelected),
    title,
    price,
    place,
    ...facts,
    sponsored && 'Sponsored',
    isUnderOffer && 'Under offer',
  ];
  // The role depends on undefined and not on a falsy value: `false` means that the listing can be
  // chosen but isn't yet, and it has to be a button as well.
  return (
    <CardLink
      testID={`property-card-${listingId}`}
      role={compareSelected === undefined ? 'link' : 'button'}
      selected={compareSelected}
      label={joined(sentence, ', ')}
      onPress={onPress}
      style={[styles.tile, isWide && styles.wide]}
    >
      <Photo uri={media?.[0]?.url} fallbackUri={media?.[1]?.url} />
      <CompareBadge selected={compareSelected} />
      {(sponsored || isUnderOffer) && (
        <CardBadges>
          {sponsored && <Badge>Sponsored</Badge>}
          {isUnderOffer && <Badge>Under offer</Badge>}
        </CardBadges>
      )}
      <PriceText>{price}</PriceText>
      <NameText>{title}</NameText>
      <MetaText>{place}</MetaText>
      <MetaText>{joined([codeWords(kind), ...facts], ' · ')}</MetaText>
      <MetaText>
        {joined([seller?.channel === 'C2C' ? 'Private seller' : 'Business seller', negotiable && 'Negotiable'], ' · ')}
      </MetaText>
    </CardLink>
  );
}

/**
 * On a wide layout both styles apply, and the later `auto` replaces the full width. Tiles start at
 * 280 and share the room left in their row up to 420 each: three in a row of 900, without gaps,
 * grow to 300.
 */
const styles = StyleSheet.create({
  tile: { width: '100%' },
  wide: { width: 'auto', flexGrow: 1, flexBasis: 280, maxWidth: 420 },
});
