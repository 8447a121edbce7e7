/*
 * Draws one search result as a single link with photo, title, price and condition. The link
 * carries one spoken label made of the same facts, so the photo is hidden from screen readers.
 */
import {
  Badge,
  DiscoveryPhoto,
  formatUgx,
  lookUp,
  MediaPlaceholder,
  MetaText,
  NameText,
  PriceText,
  TOKENS,
} from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { getApiBaseUrl } from '../../api/baseUrl';
import type { UsedListingSummary } from '../../api/calls/secondhand';
import { CardLink } from '../../shared/CardLink';
import { ITEM_CONDITION_LABEL } from '../../texts/itemConditions';
import { joined } from '../../texts/joined';

interface UsedCardProps {
  listing: UsedListingSummary;
  onPress: () => void;
}

/** A thing that a person sells, in a grid of its own. */
export function UsedCard({ listing, onPress }: UsedCardProps) {
  const { listing_id, title, photo, sponsored } = listing;
  // A missing price counts as 0 and reads "UGX 0".
  const price = formatUgx(listing.price ?? 0);
  // A condition outside the label table gives no text: it is left out of the spoken label, while
  // the card shows "Condition not stated". For example, title "Phone 1", no price, condition "OLD"
  // and sponsored is read as "Phone 1, UGX 0, Sponsored".
  const condition = lookUp(ITEM_CONDITION_LABEL, listing.condition);
  return (
    <CardLink
      testID={`used-${listing_id}`}
      label={joined([title, price, condition, sponsored && 'Sponsored'], ', ')}
      onPress={onPress}
      style={styles.card}
    >
      <DiscoveryPhoto
        aria-hidden
        importantForAccessibility="no"
        uri={photo}
        baseUrl={getApiBaseUrl()}
        resizeMode="cover"
        fallback={<MediaPlaceholder style={styles.photo} />}
        style={styles.photo}
      />
      <NameText lines={2}>{title}</NameText>
      <PriceText>{price}</PriceText>
      <MetaText>{condition ?? 'Condition not stated'}</MetaText>
      {sponsored && <Badge>Sponsored</Badge>}
    </CardLink>
  );
}

const styles = StyleSheet.create({
  // As high as its neighbour.
  card: { flexGrow: 1 },
  photo: { width: '100%', aspectRatio: 1, borderRadius: TOKENS.radius.md, marginBottom: 4 },
});
