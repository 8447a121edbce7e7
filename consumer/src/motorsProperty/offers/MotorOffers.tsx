import {
  AnswerAlert,
  Button,
  EmptyState,
  failureOf,
  InlineAlert,
  IntoView,
  LoadError,
  LoadingSkeleton,
  Row,
  Stack,
  useNewRows,
} from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { AssetVertical } from '../../records/assets/AssetListing';
import type { AssetOffer, AssetOfferAction } from '../../records/assets/AssetOffer';
import { AnswerOffer } from './AnswerOffer';
import { NewOffer } from './NewOffer';
import { OfferCard } from './OfferCard';
import { isCurrent, shownOfferActions } from './offerRules';
import { offerAnswer, useOffers } from './useOffers';

const PAGE = 50;

interface MotorOffersProps {
  /** Shows the offers on this listing, and makes new ones. Without it, the viewer's offers on all listings. */
  listing?: { listingId: string };
  /** Shows only the offers on this listing, which the viewer sells. */
  soldId?: string;
  vertical?: AssetVertical;
  /** Whether the page around this knows the listing as it is now. If not, nothing is sent. */
  listingLive?: boolean;
  /** Whether that page is reading or sending. Meanwhile nothing is sent from here. */
  listingBusy?: boolean;
}

/** Offers on vehicles or property, and the answers to them. */
export function MotorOffers({
  listing,
  soldId,
  vertical = 'MOTORS',
  listingLive = true,
  listingBusy = false,
}: MotorOffersProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  const [offset, setOffset] = useState(0);
  /** Undefined until the user decides: past offers are then shown only if there is nothing else to show. */
  const [isPastShown, setPastShown] = useState<boolean>();
  const [choice, setChoice] = useState<{ id: string; action: AssetOfferAction }>();
  /** The offer that the user decided on last, with a new turn each time. It stays in sight, even once it is over. */
  const [last, setLast] = useState({ id: '', turn: 0 });
  const { list, work, make, answer } = useOffers({ vertical, listingId: listing?.listingId ?? soldId, offset });
  const { data, online, isSuccess, isError, isFetching } = list;
  const { busy } = work;
  const canAct = listingLive && !listingBusy && list.isCurrent && !busy;
  const offers = data?.offers ?? [];
  const rows = useNewRows(offers.map(({ offer_id }) => offer_id));
  const context = data?.context;
  const failureAt = (offer: AssetOffer) => work.failureOf(offerAnswer(offer));

  const asked = choice && offers.find(({ offer_id }) => offer_id === choice.id);
  const isAllowed = choice && asked && shownOfferActions(asked).includes(choice.action);
  const noteLast = ({ offer_id: id }: AssetOffer) => setLast(({ turn }) => ({ id, turn: turn + 1 }));
  // A question whose answer is no longer allowed is closed, so that it can't open again by itself.
  if (choice && data && !isAllowed) {
    setChoice(undefined);
    // While an answer goes out, its `close` decides what stays in sight.
    if (asked && !busy) noteLast(asked);
  }

  const hidesOthers = vertical === 'MOTORS' && isAllowed;
  const ownBid = offers.find(({ role }) => role === 'BUYER');
  const canOffer = listing && offset === 0 && context?.canOffer && ownBid?.state !== 'SUBMITTED' && !hidesOthers;

  const turnTo = (next: number) => {
    setOffset(next);
    setChoice(undefined);
    setLast({ id: '', turn: 0 });
  };
  const isShown = (offer: AssetOffer) => isCurrent(offer) || offer.offer_id === last.id || !!failureAt(offer);
  if (isPastShown === undefined && offers.length > 0 && !canOffer && !offers.some(isShown)) setPastShown(true);
  const openListing = ({ listing_id: listingId, role, listing: { state } }: AssetOffer) =>
    // Only on the page for selling can the seller say that the listing is still available.
    role === 'SELLER' && state === 'UNCONFIRMED'
      ? navigation.navigate('AssetSell', { vertical, listingId })
      : navigation.navigate('AssetListing', { listingId });
  const card = (offer: AssetOffer) => {
    const Place = rows.placeOf(offer.offer_id);
    const failure = <Failure text={failureAt(offer)} />;
    return (
      <View key={offer.offer_id} style={hidesOthers && offer !== asked && styles.hidden}>
        <Place>
          <IntoView on={offer.offer_id === last.id ? last.turn : 0}>
            <OfferCard
              offer={offer}
              vertical={vertical}
              canAct={canAct}
              notice={offer !== asked && failure}
              onChoose={(action) => {
                work.forgetOutcome();
                setChoice({ id: offer.offer_id, action });
              }}
              onOpenDeal={online ? () => navigation.navigate('AssetDeal', { dealId: offer.deal_id ?? '' }) : undefined}
              onOpenListing={listing ? undefined : () => openListing(offer)}
            >
              {choice && isAllowed && offer === asked && (
                <AnswerOffer
                  key={choice.action}
                  offer={offer}
                  action={choice.action}
                  vertical={vertical}
                  canAct={canAct}
                  busy={busy}
                  onSend={(sent) =>
                    void answer(offer, {
                      ...sent,
                      action: choice.action,
                      close: () => {
                        // Another question may be open by now.
                        setChoice((now) => (now?.id === offer.offer_id ? undefined : now));
                        // Another price is an offer of its own, which then comes into view.
                        if (choice.action === 'COUNTER') rows.noteAdded();
                        else noteLast(offer);
                      },
                    })
                  }
                  onBack={() => {
                    setChoice(undefined);
                    noteLast(offer);
                  }}
                />
              )}
              {offer === asked && failure}
            </OfferCard>
          </IntoView>
        </Place>
      </View>
    );
  };

  return (
    <Stack gap={4} evenButtons>
      {list.isPending && online && <LoadingSkeleton shape="cards" rows={2} label="Loading offers" />}
      {isError && <LoadError compact {...failureOf(list)} />}
      {!offers.some(failureAt) && <Failure text={work.failureOf()} />}
      {canOffer && context && (
        <NewOffer
          listingId={listing.listingId}
          vertical={vertical}
          context={context}
          last={ownBid && !isShown(ownBid) ? ownBid : undefined}
          canAct={canAct}
          busy={busy}
          sending={work.running === 'make'}
          onSend={(sent) => void make(listing.listingId, { ...sent, context })}
        />
      )}
      {listing && isSuccess && !canOffer && !offers.some(isShown) && (
        <InlineAlert tone="warning">{`No offer can be made for this ${vertical === 'PROPERTY' ? 'property' : 'vehicle'} now.`}</InlineAlert>
      )}
      {offers.filter(isShown).map(card)}
      {!listing && isSuccess && offers.length === 0 && <EmptyState icon="tag" title="No offers yet" />}
      {offers.some((offer) => !isShown(offer)) && (
        <Button variant="secondary" expanded={isPastShown === true} onPress={() => setPastShown(!isPastShown)}>
          {isPastShown ? 'Hide past offers' : 'Past offers'}
        </Button>
      )}
      {isPastShown && offers.filter((offer) => !isShown(offer)).map(card)}
      <Row gap={2} evenButtons>
        {offset > 0 && (
          <Button variant="secondary" disabled={busy} onPress={() => turnTo(Math.max(0, offset - PAGE))}>
            Previous offers
          </Button>
        )}
        {typeof data?.next_offset === 'number' && (
          <Button variant="secondary" disabled={busy} onPress={() => turnTo(data.next_offset ?? 0)}>
            More offers
          </Button>
        )}
        <Button variant="secondary" disabled={!online || busy || isFetching} onPress={() => void list.refetch()}>
          Refresh offers
        </Button>
      </Row>
      {(!listingLive || !online || isError) && (
        <InlineAlert tone="warning">Connect and refresh before sending or answering offers.</InlineAlert>
      )}
    </Stack>
  );
}

/** Why an offer, or the answer to one, has not gone through. */
const Failure = ({ text }: { text?: string }) =>
  text && (
    <AnswerAlert tone="alert" title={text}>
      Check the latest offer before trying again.
    </AnswerAlert>
  );

const styles = StyleSheet.create({ hidden: { display: 'none' } });
