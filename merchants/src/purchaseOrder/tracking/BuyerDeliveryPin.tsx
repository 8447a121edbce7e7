import {
  AnswerAlert,
  Button,
  Card,
  errorMessage,
  IntoView,
  isOnline,
  PinDigits,
  Row,
  Stack,
  ThemedText,
} from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { issueDeliveryPin } from '../../api/calls/purchaseOrders';
import { getAuthToken } from '../../api/clientSession';
import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { useAuth } from '../../session/MerchantAuthContext';
import { useFreshOrder } from '../useFreshOrder';

export interface BuyerDeliveryPinProps {
  order: WholesalePurchaseOrder;
  /** What the page shows of the order still holds. While it doesn't, a PIN that was shown is hidden, but not lost. */
  isCurrent: boolean;
  disabled: boolean;
}

/** The PIN that the buyer gives at the handover, on request. Each request voids the PIN before. */
export function BuyerDeliveryPin({ order, isCurrent, disabled }: BuyerDeliveryPinProps) {
  const { session } = useAuth();
  const { refetch } = useFreshOrder(order);
  const { busy, run } = useOneAction();
  const [pin, setPin] = useState<string>();
  const [isAsking, setIsAsking] = useState(false);
  const [failure, setFailure] = useState<string>();

  const show = () =>
    void run('show', async () => {
      setPin(undefined);
      setFailure(undefined);
      try {
        if (disabled || session?.token !== getAuthToken()) {
          throw new Error('Check your order before showing the PIN.');
        }
        setPin((await issueDeliveryPin(order.purchase_order_id)).pin);
      } catch (error) {
        setFailure(errorMessage(error, 'Something went wrong'));
        // The rider waits: a read tells at once whether the connection is back, so that the buyer can try again.
        if (!isOnline()) await refetch().catch(() => undefined);
      }
      setIsAsking(false);
    });
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="heading">Delivery PIN</ThemedText>
        <ThemedText>Only show this code after the goods are in front of you and you have checked them.</ThemedText>
        {pin ? (
          <>
            {isCurrent ? (
              <PinDigits pin={pin} name="Delivery PIN" />
            ) : (
              // As high as the digits, so that no button below moves.
              <ThemedText variant="bodySmall" accessibilityLiveRegion="polite">
                Your PIN is safe. Check your order status to see it again.
              </ThemedText>
            )}
            <Row justify="center">
              <Button variant="secondary" onPress={() => setPin(undefined)}>
                Hide PIN
              </Button>
            </Row>
          </>
        ) : isAsking ? (
          <IntoView>
            <Stack gap={3}>
              <ThemedText variant="subheading">
                Are the goods here and checked? A new code replaces any old code.
              </ThemedText>
              <Button block disabled={disabled} loading={busy} onPress={show}>
                Yes, show PIN
              </Button>
              <Button block variant="secondary" disabled={busy} onPress={() => setIsAsking(false)}>
                Not yet
              </Button>
            </Stack>
          </IntoView>
        ) : (
          <Button block disabled={disabled || busy} onPress={() => setIsAsking(true)}>
            Goods are here — show PIN
          </Button>
        )}
        {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      </Stack>
    </Card>
  );
}
