/*
 * Turns a typed or fixed price into an offer in two steps. The typed text becomes plain digits
 * through `typedOffer`, `validOfferPrice` decides whether "Review offer" can be pressed, and that
 * press stores a key of the price and the listing's context. The confirmation shows only while the
 * stored key equals the current one, so a changed price or context brings back the first step.
 * Nothing is sent here: `onSend` hands the amount, the form and a way to close the review to the
 * parent.
 */
import { Button, Card, InlineAlert, IntoView, Stack, TapShield, ThemedText } from '@marevo/ui';
import type { SentForm } from '@marevo/ui/writes';
import { useState } from 'react';
import type { AssetVertical } from '../../records/assets/AssetListing';
import type { AssetOffer, AssetOfferContext } from '../../records/assets/AssetOffer';
import { ClosingButton } from '../../shared/ClosingButton';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { factNumber } from '../facts/motorFact';
import { motorPrice } from '../facts/motorPrice';
import { OfferPriceField } from './OfferPriceField';
import { PRICE_IN_FULL, typedOffer, validOfferPrice } from './offerPrice';
import { shownOfferStatus } from './offerRules';
import { contextKey } from './useOffers';

interface NewOfferProps {
  listingId: string;
  vertical: AssetVertical;
  context: AssetOfferContext;
  /** The last offer between buyer and seller, if it is over and its card is not in sight. */
  last?: AssetOffer;
  /**
   * When false, both "Review offer" and "Send offer" are disabled; the price can still be typed,
   * as the field follows `busy`.
   */
  canAct: boolean;
  busy: boolean;
  sending: boolean;
  onSend: (offer: { amount: string; form: SentForm; close: () => void }) => void;
}

/** Makes an offer on a listing: first the price, then a look at what goes out. */
export function NewOffer({ listingId, vertical, context, last, canAct, busy, sending, onSend }: NewOfferProps) {
  const form = useCustomerForm(`offer ${listingId}`, { typed: '' });
  const { typed } = form.values;
  // Holds the key of what was reviewed rather than a yes or no, so an outdated review closes by
  // itself on the next render.
  const [reviewed, setReviewed] = useState<string>();
  const { negotiable, askingPrice, currency } = context;
  // The server may write the asking price with a decimal tail, which is no price to offer.
  const asked = factNumber(askingPrice);
  // A fixed price goes through a number and back: "15000000.00" becomes "15000000". If there is no
  // readable asking price, the result is empty.
  const price = negotiable ? typedOffer(vertical, typed, currency) : String(asked ?? '');
  // If the price stays 14000000 but the asking price, currency or negotiability changes after the
  // review, the keys differ and the buyer has to review again.
  const reviewKey = JSON.stringify([price, contextKey(context)]);
  const isPriced = validOfferPrice(vertical, price, currency);
  const isReady = canAct && isPriced;

  return (
    <Card>
      <Stack gap={3} evenButtons>
        {last && (
          <ThemedText variant="label">
            {`${last.from_party === 'BUYER' ? 'Your offer' : "The seller's price"} of ${motorPrice(last.amount, last.currency)}: ${shownOfferStatus(last)}`}
          </ThemedText>
        )}
        <ThemedText variant="subheading">{`Asking price: ${motorPrice(askingPrice, currency)}`}</ThemedText>
        {negotiable ? (
          <OfferPriceField
            vertical={vertical}
            label="Your price"
            currency={currency}
            value={typed}
            onChange={(next) => {
              form.change({ typed: next });
              // The key alone would not do: typing 15 over a reviewed 14 and then 14 again would
              // match the old key and reopen the confirmation without a new press.
              setReviewed(undefined);
            }}
            editable={!busy}
          />
        ) : (
          <ThemedText>{`This is a fixed-price ${vertical === 'PROPERTY' ? 'property' : 'vehicle'}.`}</ThemedText>
        )}
        {reviewed === reviewKey ? (
          <IntoView>
            <Stack gap={3} evenButtons>
              <ThemedText variant="label">
                {`Send an offer of ${motorPrice(price, currency)}? No payment is taken now.`}
              </ThemedText>
              {/* Few notice a zero too many. An asking price of 0 means that there is none. */}
              {!!asked && Number(price) > asked && (
                <InlineAlert tone="warning">{`That is more than the asking price of ${motorPrice(askingPrice, currency)}.`}</InlineAlert>
              )}
              <Button
                disabled={!isReady}
                loading={sending}
                onPress={() => onSend({ amount: price, form, close: () => setReviewed(undefined) })}
              >
                Send offer
              </Button>
              <ClosingButton disabled={busy} onPress={() => setReviewed(undefined)}>
                Go back
              </ClosingButton>
              <TapShield forNewcomer />
            </Stack>
          </IntoView>
        ) : (
          <Button
            disabled={!isReady}
            waitsFor={!isPriced && (negotiable ? PRICE_IN_FULL : 'Ask the seller for the price first.')}
            onPress={() => setReviewed(reviewKey)}
          >
            Review offer
          </Button>
        )}
      </Stack>
    </Card>
  );
}
