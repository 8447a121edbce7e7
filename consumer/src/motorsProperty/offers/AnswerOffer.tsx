/*
 * Shows the question that precedes an answer to an offer, with "Confirm" and "Go back". For a
 * counter-offer it also holds a price field, and the typed text goes through `typedOffer` and
 * `validOfferPrice` before it can be confirmed. Nothing is sent from here: `onSend` hands the
 * answer and its form to the parent, which decides when the question closes.
 */
import { Button, IntoView, Row, Stack, ThemedText, useBackCloses } from '@marevo/ui';
import type { SentForm } from '@marevo/ui/writes';
import { useIsFocused } from '@react-navigation/native';
import type { AssetVertical } from '../../records/assets/AssetListing';
import type { AssetOffer, AssetOfferAction } from '../../records/assets/AssetOffer';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { motorPrice } from '../facts/motorPrice';
import { OfferPriceField } from './OfferPriceField';
import { PRICE_IN_FULL, typedOffer, validOfferPrice } from './offerPrice';
import { OFFER_ACTION_LABEL } from './offerRules';

interface AnswerOfferProps {
  offer: AssetOffer;
  action: AssetOfferAction;
  vertical: AssetVertical;
  /**
   * Blocks "Confirm" alone; the way back stays open unless an answer is going out.
   */
  canAct: boolean;
  busy: boolean;
  /**
   * `amount` is set for a counter-offer and undefined for the other answers, which concern the
   * price already on the offer.
   */
  onSend: (answer: { amount?: string; form: SentForm }) => void;
  onBack: () => void;
}

/** Asks once more before an answer to an offer goes out, and asks for the new price of a counter-offer. */
export function AnswerOffer({ offer, action, vertical, canAct, busy, onSend, onBack }: AnswerOfferProps) {
  const { amount, currency } = offer;
  // Named after the offer, not the action, so a price typed for a counter-offer belongs to this
  // offer alone.
  const form = useCustomerForm(`answer ${offer.offer_id}`, { typed: '' });
  const { typed } = form.values;
  // The phone's way back keeps a typed price, unlike "Go back".
  useBackCloses(useIsFocused() && !busy && onBack);
  const price = typedOffer(vertical, typed, currency);
  const isCounter = action === 'COUNTER';
  // Agreeing and declining need no price, so they count as priced whatever the field holds.
  const isPriced = !isCounter || validOfferPrice(vertical, price, currency);
  const ending =
    vertical === 'PROPERTY' ? 'This starts a deal, not a completed purchase.' : 'No money has been paid yet.';
  // For an offer of 14000000 UGX and a typed 13,500,000, the counter question names both prices:
  // the one to send and the one that is given up. Until the price is valid it is an empty string,
  // not undefined, because `??` below would otherwise fall back to the action's label. Actions
  // without an entry here do use that label.
  const questions: Partial<Record<AssetOfferAction, string>> = {
    ACCEPT: `Agree to ${motorPrice(amount, currency)}? ${ending}`,
    COUNTER: isPriced
      ? `Send ${motorPrice(price, currency)}? You can then no longer agree to ${motorPrice(amount, currency)}.`
      : '',
    REJECT: `Decline? That ends the offer of ${motorPrice(amount, currency)}.`,
  };
  return (
    <IntoView>
      <Stack gap={3}>
        {isCounter && (
          <OfferPriceField
            vertical={vertical}
            label="Your proposed price"
            currency={currency}
            value={typed}
            onChange={(next) => form.change({ typed: next })}
            editable={!busy}
          />
        )}
        <ThemedText variant="label">{questions[action] ?? `${OFFER_ACTION_LABEL[action]}?`}</ThemedText>
        <Row gap={2} evenButtons>
          <Button
            disabled={!canAct}
            // Only a counter-offer can lack its price. For other answers, even `false` would leave an empty line above.
            waitsFor={isCounter ? !isPriced && PRICE_IN_FULL : undefined}
            loading={busy}
            onPress={() => onSend({ amount: isCounter ? price : undefined, form })}
          >
            Confirm
          </Button>
          <Button
            variant="secondary"
            disabled={busy}
            onPress={() => {
              // Clears before leaving, so that the typed price is gone when the question is opened
              // again.
              form.clear();
              onBack();
            }}
          >
            Go back
          </Button>
        </Row>
      </Stack>
    </IntoView>
  );
}
