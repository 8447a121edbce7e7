/*
 * Draws one listing as a card whose head opens it, with at most two buttons below. The state of
 * the listing picks them: an active one may be asked about, and a few others have a next step. The
 * card keeps no write state of its own, so the parent sends the confirmation and passes back its
 * progress and failure.
 */
import { AnswerAlert, Button, Card, formatUgx, Pressable, Stack, ThemedText, TOKENS } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import type { SellerListingRow } from '../../api/calls/sellerHub';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { ItemHead } from '../ItemHead';
import { ListingStateBadge } from '../ListingStateBadge';

interface OwnListingCardProps {
  listing: SellerListingRow;
  /**
   * False blocks the confirming button. The parent gives the same value to all cards, whereas
   * confirming is true just for the listing being sent.
   */
  canConfirm: boolean;
  confirming: boolean;
  /** Why it could not be confirmed that the thing is still there. */
  failure?: string;
  onConfirm: () => void;
}

const NEXT_STEP: Partial<Record<SellerListingRow['state'], string>> = {
  DRAFT: 'Finish selling',
  REJECTED: 'Check item',
  UNAVAILABLE: 'Check item',
};

/** One thing that the customer lists, and what it needs next. */
export function OwnListingCard({ listing, canConfirm, confirming, failure, onConfirm }: OwnListingCardProps) {
  const { listing_id: listingId, title, price, photo, state, reason, confirmation_requested } = listing;
  const navigation = useNavigation<ConsumerNavigation>();
  const { focusRing, handlers } = useHighlight();
  const open = () => navigation.navigate('SellListing', { listingId });
  // The time differs from one press to the next, so finishing the same draft twice gives the
  // screen new parameters. A plain open carries no finishAt.
  const finish = () => navigation.navigate('SellListing', { listingId, finishAt: Date.now() });
  // Undefined for the states that NEXT_STEP leaves out, which hides the button below.
  const nextStep = NEXT_STEP[state];
  return (
    <Card padding="sm">
      <Stack gap={3} evenButtons>
        <Pressable
          {...handlers}
          accessibilityRole="button"
          accessibilityLabel={`Open ${title}`}
          onPress={open}
          style={({ pressed }) => [styles.link, pressed && styles.pressed, focusRing]}
        >
          <ItemHead photo={photo} title={title}>
            <ThemedText>{formatUgx(price ?? 0)}</ThemedText>
            <ListingStateBadge state={state} />
            {reason && <ThemedText variant="bodySmall">{reason}</ThemedText>}
          </ItemHead>
        </Pressable>
        {state === 'ACTIVE' && confirmation_requested && (
          <Button variant="secondary" about={title} loading={confirming} disabled={!canConfirm} onPress={onConfirm}>
            I still have it
          </Button>
        )}
        {nextStep && (
          <Button variant="secondary" about={title} onPress={state === 'DRAFT' ? finish : open}>
            {nextStep}
          </Button>
        )}
        {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      </Stack>
    </Card>
  );
}

const styles = StyleSheet.create({ link: { borderRadius: TOKENS.radius.md }, pressed: { opacity: 0.8 } });
