/*
 * Lets customers pay with their registered number, and unfolds the other ways: another number, a
 * card, or a link for somebody else. Each press hands `payment.pay` a small object that names the
 * way, and the same shape given to `isPaying` finds the button that shows as busy. What is
 * unfolded and what was typed live in the shared payment state.
 */
import { Button, CARD_BRAND_LABEL, formatUgx, payingNumberNotes, Row, TextInput, ThemedText } from '@marevo/ui';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useContext } from 'react';
import { getCardBrands } from '../../api/calls/paymentMethods';
import { PayingContext } from '../PayingContext';
import type { OrderPaymentState } from './useOrderPaymentPart';

/**
 * One object serves both the drawing and the lookup on a press, so they share a cache entry. The
 * list counts as fresh for 600,000 ms, which is ten minutes.
 */
const cardBrandsQuery = {
  queryKey: ['payment-card-brands'],
  queryFn: getCardBrands,
  staleTime: 600_000,
  retry: false,
};

interface OwnWaysToPayProps {
  payment: OrderPaymentState;
  /**
   * Used for the labels only: `pay` is not given an amount.
   */
  amount: string;
}

/** A customer pays with the registered number, another one or a card, or lets somebody else pay. */
export function OwnWaysToPay({ payment, amount }: OwnWaysToPayProps) {
  const { canStart, pay, isPaying, showsMore, toggleMore, asksNumber, toggleNumber, otherNumber, setOtherNumber } =
    payment;
  const queries = useQueryClient();
  const { variant } = useContext(PayingContext);
  // While the brands load, or if they can't be read, there are simply no card buttons; the other
  // ways stay.
  const { data: brands = [] } = useQuery(cardBrandsQuery);
  const payLabel = `Pay ${formatUgx(amount)}`;
  // Only the ends are trimmed: ' 0772 123456 ' becomes '0772 123456'. A field with nothing but
  // spaces counts as empty, which disables the lower button and has the upper one ask the
  // registered number.
  const msisdn = otherNumber.trim();
  // A typed number counts only while its field shows. Once either part is folded, the main button
  // passes an empty object, whatever text is left.
  const asksOther = showsMore && asksNumber;
  // Both "Pay" buttons have the same label, so both ask the number that was typed.
  const by = asksOther && msisdn ? { msisdn } : {};
  return (
    <>
      <Button block variant={variant} loading={isPaying(by)} disabled={!canStart} onPress={() => pay({ by })}>
        {payLabel}
      </Button>
      <Button block variant="secondary" disabled={!canStart} expanded={showsMore} onPress={toggleMore}>
        {showsMore ? 'Fewer payment choices' : 'Other ways to pay'}
      </Button>
      {showsMore && (
        <Row evenButtons>
          <Button variant="secondary" disabled={!canStart} expanded={asksNumber} onPress={toggleNumber}>
            Pay with another number
          </Button>
          {brands.map((card) => {
            // Within those ten minutes this answers from the cache; after that it asks the server,
            // and rejects if that fails.
            const isOffered = async () => (await queries.fetchQuery(cardBrandsQuery)).includes(card);
            return (
              <Button
                key={card}
                variant="secondary"
                loading={isPaying({ card })}
                disabled={!canStart}
                onPress={() => pay({ by: { card }, isOffered })}
              >
                {`Pay with ${CARD_BRAND_LABEL[card]}`}
              </Button>
            );
          })}
          <Button variant="secondary" disabled={!canStart} onPress={payment.makeLink}>
            Ask someone else to pay
          </Button>
        </Row>
      )}
      {asksOther && (
        <>
          <TextInput
            label="Mobile money number"
            placeholder="07XXXXXXXX"
            keyboardType="phone-pad"
            value={otherNumber}
            {...payingNumberNotes(otherNumber)}
            onChangeText={setOtherNumber}
          />
          <ThemedText variant="bodySmall" tone="muted">
            If an earlier payment is still being confirmed, Marevo checks it first so the order is never paid twice.
          </ThemedText>
          <Button
            block
            variant={variant}
            loading={isPaying({ msisdn })}
            disabled={!canStart || !msisdn}
            onPress={() => pay({ by: { msisdn } })}
          >
            {payLabel}
          </Button>
        </>
      )}
    </>
  );
}
