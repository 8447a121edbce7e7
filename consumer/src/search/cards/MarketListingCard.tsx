/*
 * Draws a used listing as a result card. Condition, price and seller are put into words first, and
 * those words serve both the visible lines and the one sentence that screen readers get.
 */
import { Badge, CardBadges, codeWords, formatUgx, MetaText, NameText, PriceText } from '@marevo/ui';
import type { UsedListingSummary } from '../../api/calls/secondhand';
import { joined } from '../../texts/joined';
import { Frame } from './Frame';
import { Photo } from './Photo';

interface MarketListingCardProps {
  listing: UsedListingSummary;
  onPress: () => void;
}

/** A thing that a person sells. */
export function MarketListingCard({ listing, onPress }: MarketListingCardProps) {
  const { listing_id, title, price, photo, condition, sponsored, seller } = listing;
  const state = codeWords(condition);
  // Only a missing price gives "Price on request": a price of 0 is still formatted as an amount.
  const amount = price == null ? 'Price on request' : formatUgx(price);
  // An empty name falls back too, which ?? would let through as a blank.
  const person = `${seller?.name || 'Personal seller'} · individual`;
  const sentence = [title, state, amount, `sold by ${seller?.name || 'a person'}`, sponsored && 'Sponsored'];
  return (
    <Frame testID={`market-card-${listing_id}`} label={joined(sentence, ', ')} onPress={onPress}>
      <Photo uri={photo} />
      <CardBadges>
        {state ? <Badge tone={condition === 'NEW' ? 'success' : 'neutral'}>{state}</Badge> : null}
        {sponsored && <Badge>Sponsored</Badge>}
      </CardBadges>
      <NameText>{title}</NameText>
      <PriceText>{amount}</PriceText>
      <MetaText>{person}</MetaText>
    </Frame>
  );
}
