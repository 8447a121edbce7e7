/*
 * Shows one offer from the viewer's side and passes the chosen answer to the parent. The status
 * and the answer buttons come from `offerRules`, while warnings depend on the offer's state and
 * its listing. The card keeps no state and sends nothing: a press calls `onChoose`, and the parent
 * gives back the follow-up question as `children` and the outcome as `notice`.
 */
import { Button, Card, formatDeadline, InlineAlert, Row, Stack, TapShield, ThemedText } from '@marevo/ui';
import type { ReactNode } from 'react';
import type { AssetVertical } from '../../records/assets/AssetListing';
import type { AssetOffer, AssetOfferAction } from '../../records/assets/AssetOffer';
import { motorPrice } from '../facts/motorPrice';
import { NoLongerForSale } from '../NoLongerForSale';
import { openToBuyers } from '../openToBuyers';
import { OFFER_ACTION_LABEL, shownOfferActions, shownOfferStatus } from './offerRules';

interface OfferCardProps {
  /**
   * Its `role` is the viewer's side and its `from_party` is the side that named the price. When
   * they are equal, the price is the viewer's own, which changes both the wording and the possible
   * answers.
   */
  offer: AssetOffer;
  vertical: AssetVertical;
  /**
   * Disables the answer buttons only; opening the deal or the listing doesn't depend on it.
   */
  canAct: boolean;
  onChoose: (action: AssetOfferAction) => void;
  /**
   * Without it, an offer with a `deal_id` still shows the deal button, but disabled. A missing
   * `onOpenListing` instead removes its button.
   */
  onOpenDeal?: () => void;
  /** Left out if all offers are on the listing whose page this is. */
  onOpenListing?: () => void;
  /** What became of an answer whose question is closed. */
  notice?: ReactNode;
  /** The question about the answer that was chosen. */
  children?: ReactNode;
}

/** An offer, and how the viewer can answer it. */
export function OfferCard({
  offer,
  vertical,
  canAct,
  onChoose,
  onOpenDeal,
  onOpenListing,
  notice,
  children,
}: OfferCardProps) {
  const { listing, amount, currency, state, role, from_party, expires_at, terms, deal_id } = offer;
  // Each button of the card gets this same text, the title followed by the price, so that buttons
  // with equal labels on several cards can be told apart.
  const about = `${listing.title}, ${motorPrice(amount, currency)}`;
  // Changes the wording of two buttons only; which answers are possible doesn't depend on it.
  const isProperty = vertical === 'PROPERTY';
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading" accessibilityRole="header">
          {listing.title}
        </ThemedText>
        {notice}
        <Stack gap={1}>
          <ThemedText tone="muted">{role === from_party ? 'Your proposed price' : 'Price proposed to you'}</ThemedText>
          <ThemedText variant="heading">{motorPrice(amount, currency)}</ThemedText>
          <ThemedText tone="muted">{`Asking price: ${motorPrice(listing.asking_price, currency)}`}</ThemedText>
        </Stack>
        <ThemedText variant="label">{shownOfferStatus(offer)}</ThemedText>
        {state === 'SUBMITTED' && <NoLongerForSale listing={listing} role={role} />}
        {state === 'SUBMITTED' && offer.listing_locked && openToBuyers(listing.state) && (
          <InlineAlert tone="warning">A sale is in progress. No other price can be agreed now.</InlineAlert>
        )}
        {expires_at && <ThemedText tone="muted">{`Offer expires: ${formatDeadline(expires_at)}`}</ThemedText>}
        {terms && <ThemedText>{terms}</ThemedText>}
        {offer.terms_hidden && (
          <InlineAlert tone="warning">
            Offer terms could not be displayed safely. Decline or contact Marevo Support.
          </InlineAlert>
        )}
        <Row gap={2} evenButtons>
          {deal_id && (
            <Button disabled={!onOpenDeal} about={about} onPress={onOpenDeal}>
              {isProperty ? 'Open purchase or sale' : 'See purchase or sale'}
            </Button>
          )}
          {shownOfferActions(offer).map((action) => (
            <Button
              key={action}
              variant={action === 'ACCEPT' ? 'primary' : 'secondary'}
              disabled={!canAct}
              about={about}
              onPress={() => onChoose(action)}
            >
              {OFFER_ACTION_LABEL[action]}
            </Button>
          ))}
          {onOpenListing && (
            <Button variant="secondary" about={about} onPress={onOpenListing}>
              {isProperty ? 'See property' : 'See vehicle'}
            </Button>
          )}
        </Row>
        {children}
      </Stack>
      {/* A new offer takes the place of "Send offer": a second tap there must not ask to withdraw it. */}
      <TapShield forNewcomer />
    </Card>
  );
}
