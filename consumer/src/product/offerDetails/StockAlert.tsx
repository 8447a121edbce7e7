/*
 * Draws one button that turns the alert for an offer on or off, with a caption while it is on. A
 * press hands `useCustomerWrites` the request, the product query and a test that tells from the
 * product record whether the change has taken hold. The wording follows the `isOn` prop and no
 * local state, so it changes only when the parent passes a new value.
 */
import { AnswerAlert, Button, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { cancelStockAlert, subscribeStockAlert } from '../../api/calls/listings';
import { isAssistedCommerce } from '../../api/clientSession';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { productDetailQuery } from '../productDetailQuery';

interface StockAlertProps {
  /**
   * Picks the product record to check; `merchantProductId` picks the offer inside it.
   */
  productId: string;
  merchantProductId: string;
  /** Whether the alert is on, as the server last said. */
  isOn: boolean;
}

/** Tells the customer when a sold-out offer is back. */
export function StockAlert({ productId, merchantProductId, isOn }: StockAlertProps) {
  // The page has read it already.
  const query = useQuery({ ...productDetailQuery(productId), enabled: false });
  const { busy, failureOf, write } = useCustomerWrites({
    record: `stock alert ${merchantProductId}`,
    query,
    failureText: 'Could not update the alert.',
  });
  const problem = failureOf();
  const change = () =>
    void write({
      name: 'change',
      sends: !isOn,
      send: () => (isOn ? cancelStockAlert(merchantProductId) : subscribeStockAlert(merchantProductId)),
      // Done means that the record now says the opposite of `isOn`. A missing flag counts as off:
      // that completes a cancellation, but not a subscription.
      isDone: ({ offer_details }) => (offer_details?.[merchantProductId]?.stock_alert === true) !== isOn,
    });
  return (
    <Stack gap={2}>
      <Button variant="secondary" icon="bell" loading={busy} onPress={change}>
        {isOn ? 'Stop notifying me' : 'Notify me when available'}
      </Button>
      {isOn && (
        <ThemedText variant="caption">
          {isAssistedCommerce()
            ? "Marevo tells the customer, in the customer's own app, when this merchant has it again."
            : 'We will notify you when this merchant has it again.'}
        </ThemedText>
      )}
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
    </Stack>
  );
}
