import {
  AnswerAlert,
  Button,
  Card,
  ConfirmDialog,
  InlineAlert,
  Screen,
  Stack,
  ThemedText,
  useNetworkStatus,
} from '@marevo/ui';
import { useState } from 'react';
import type { PlaceOrder } from './usePlaceOrder';

interface FoodOrderCheckProps {
  order: PlaceOrder;
  openOrders: () => void;
}

/** Takes the place of the checkout while an order of food may or may not have been made. */
export function FoodOrderCheck({ order, openOrders }: FoodOrderCheckProps) {
  const { online } = useNetworkStatus();
  const [asks, setAsks] = useState(false);
  const { isChecking, notice, foodIsGone } = order;
  const leave = () => {
    setAsks(false);
    order.leaveFood();
  };
  return (
    <Screen title="Check your last food order" width="form">
      <Card>
        <Stack gap={4}>
          <Stack gap={1}>
            <ThemedText variant="heading">Did your food order go through?</ThemedText>
            <ThemedText>Check before ordering or paying again.</ThemedText>
          </Stack>
          {notice && <AnswerAlert tone="alert">{notice.text}</AnswerAlert>}
          <Button size="lg" block loading={isChecking} disabled={!online} onPress={order.findFood}>
            {isChecking ? 'Checking…' : 'Find my food order'}
          </Button>
          <Button variant="secondary" block onPress={openOrders}>
            My orders
          </Button>
          {foodIsGone && (
            <Button variant="secondary" block disabled={isChecking} onPress={() => setAsks(true)}>
              Continue without it
            </Button>
          )}
          {!online && <InlineAlert>Connect to check your order.</InlineAlert>}
        </Stack>
      </Card>
      <ConfirmDialog
        open={asks}
        title="Go on without that order?"
        body="We found no order for that food. If it is not in My Orders either, you can order again."
        confirmLabel="Go on"
        onConfirm={leave}
        onCancel={() => setAsks(false)}
      />
    </Screen>
  );
}
