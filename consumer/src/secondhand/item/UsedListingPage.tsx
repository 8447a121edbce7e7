/*
 * Lays out a listing that has been read and offers buying, messaging the seller and reporting. One
 * `actions` object runs all three, so while one is busy the others are disabled, and a failure
 * appears at the bottom. Motor parts take another path than other things: they get a section of
 * facts, and buying waits for a fresh read. Most of the page follows from three answers worked out
 * first: whether it is a part, whether it is the person's own, and whether it is available.
 */
import {
  AnswerAlert,
  Button,
  Card,
  formatUgx,
  InlineAlert,
  ListingGalleryPresentation,
  LoadError,
  lookUp,
  Row,
  Screen,
  Stack,
  ThemedText,
} from '@marevo/ui';
import { useState } from 'react';
import { getApiBaseUrl } from '../../api/baseUrl';
import type { UsedListingDetail } from '../../api/calls/secondhand';
import { useUsedPurchaseWork } from '../../cart/placed/UsedPurchaseWork';
import { isMotorPartsCategoryId } from '../../catalogue/preview/categoryAncestry';
import { UnpaidPurchase } from '../../orders/list/LastOrder';
import { isRouteOpen } from '../../session/isRouteOpen';
import { useGoodsPhotoStyle } from '../../shared/useGoodsPhotoStyle';
import { ITEM_CONDITION_LABEL } from '../../texts/itemConditions';
import { HeldPurchase } from '../basket/HeldPurchase';
import { MissedPurchase } from '../basket/MissedPurchase';
import { SellerCard } from './SellerCard';
import { UsedPartFacts } from './UsedPartFacts';
import type { useUsedListing } from './useUsedListing';
import { useUsedListingActions } from './useUsedListingActions';

/**
 * `listing` comes apart from `read` because the caller has already made sure that it is there.
 * `read` adds its error, its freshness and the way to read again.
 */
interface UsedListingPageProps {
  listingId: string;
  listing: UsedListingDetail;
  read: ReturnType<typeof useUsedListing>;
}

export function UsedListingPage({ listingId, listing, read }: UsedListingPageProps) {
  const { error, isFresh, isReading, readAgain } = read;
  // After a refusal, the page reads the thing again: it may have been sold meanwhile.
  const actions = useUsedListingActions(listingId, readAgain);
  // Looks for a purchase of this person that contains the listing. It is shown when the item is no
  // longer available, since the person's own order may be the reason.
  const ownOrder = useUsedPurchaseWork().bought?.find(({ listingIds }) => listingIds.includes(listingId));
  // Opens the report button for things that are not parts. Parts show that button at once and have
  // no toggle.
  const [isOpen, setOpen] = useState(false);
  const photoStyle = useGoodsPhotoStyle();
  const { title, photos, available, motors_compatibility, category_id, seller } = listing;
  // Either sign is enough. `!= null` also rules out undefined, so a listing with compatibility
  // facts counts as a part even when its category does not say so.
  const isPart = motors_compatibility != null || isMotorPartsCategoryId(category_id);
  // A missing seller or flag counts as somebody else's listing, and the buy button then depends on
  // `available`.
  const isOwn = seller?.is_you === true;
  // Missing photo addresses are dropped before the gallery: ['a.jpg', null] becomes [{ url:
  // 'a.jpg' }]. The key on the unpaid purchase makes React start it anew when the order changes.
  // For a part, the general message button is left out and `actions` goes to UsedPartFacts
  // instead. After a report the button stays, disabled and reading 'Reported'.
  return (
    <Screen title={title} width="reading">
      <HeldPurchase />
      <MissedPurchase />
      {error && (
        <LoadError compact title="Couldn't refresh this item" error={error} onRetry={readAgain} retrying={isReading} />
      )}
      <ListingGalleryPresentation
        name={title}
        gallery={(photos ?? []).flatMap((url) => (url ? { url } : []))}
        baseUrl={getApiBaseUrl()}
        photoStyle={photoStyle}
      />
      <Stack gap={2}>
        <ThemedText variant="title">{formatUgx(listing.price ?? 0)}</ThemedText>
        <Condition listing={listing} />
        {!available && ownOrder && <UnpaidPurchase key={ownOrder.orderId} orderId={ownOrder.orderId} />}
      </Stack>
      {isPart && (
        <UsedPartFacts
          listing={listing}
          actions={actions}
          isFresh={isFresh}
          isReading={isReading}
          onRefresh={readAgain}
        />
      )}
      {listing.description && <ThemedText>{listing.description}</ThemedText>}
      {listing.buyer_protection && (
        <Card>
          <Stack gap={1}>
            <ThemedText variant="subheading">Buyer protection</ThemedText>
            <ThemedText>{listing.buyer_protection}</ThemedText>
          </Stack>
        </Card>
      )}
      {!isOwn && available && (
        <Button
          size="lg"
          block
          loading={actions.running === 'buy'}
          disabled={actions.busy || (isPart && !isFresh)}
          onPress={actions.buy}
        >
          {isPart ? 'Buy this part' : 'Buy'}
        </Button>
      )}
      <SellerCard {...listing} />
      <Row evenButtons>
        {!isPart && !isOwn && isRouteOpen('C2cChat') && (
          <Button
            variant="secondary"
            icon="chats"
            loading={actions.running === 'chat'}
            disabled={actions.busy}
            onPress={actions.ask}
          >
            Message the seller
          </Button>
        )}
        {!isPart && (
          <Button variant="secondary" expanded={isOpen} onPress={() => setOpen(!isOpen)}>
            {isOpen ? 'Hide other actions' : 'More actions'}
          </Button>
        )}
        {(isPart || isOpen) && (
          <Button
            variant="secondary"
            icon="flag"
            loading={actions.running === 'report'}
            disabled={actions.isReported || actions.busy}
            onPress={actions.report}
          >
            {actions.isReported ? 'Reported' : 'Report this listing'}
          </Button>
        )}
      </Row>
      {actions.failure && <AnswerAlert tone="alert">{actions.failure}</AnswerAlert>}
    </Screen>
  );
}

/**
 * Tells the state of the thing next to its price. A missing `available` counts as gone here, just
 * as it hides the buy button on the page.
 */
function Condition({ listing }: { listing: UsedListingDetail }) {
  const { condition, condition_note, seller_covers_delivery, available } = listing;
  // When the lookup finds no label, the page says 'Condition not stated' and does not show the raw
  // code.
  const label = lookUp(ITEM_CONDITION_LABEL, condition ?? '') ?? 'Condition not stated';
  return (
    <Stack gap={1}>
      <ThemedText>{`Condition: ${label}`}</ThemedText>
      {condition_note && <ThemedText tone="muted">{condition_note}</ThemedText>}
      {seller_covers_delivery && <ThemedText>Seller covers delivery</ThemedText>}
      {!available && <InlineAlert tone="warning">This item is no longer available.</InlineAlert>}
    </Stack>
  );
}
