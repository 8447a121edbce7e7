/*
 * Tells where a collection stands and offers the PIN for it. The waiting details and the PIN
 * button depend on separate conditions, so either can show without the other, and the card goes
 * away when neither holds. The PIN comes from open.getPin and is read back from open.pin, not kept
 * here.
 */
import { Button, Card, formatDeadline, Stack, ThemedText } from '@marevo/ui';
import type { BusinessOrder } from '../../records/business/orders';
import { useOpenBusiness } from '../page/OpenBusinessContext';
import { StepOutcome } from '../page/StepOutcome';
import { type OrderPartProps, takesActions } from './useBusinessOrder';

/** Where and until when the goods wait, and the PIN for which they are handed over. */
export function CollectGoods({ order, open }: OrderPartProps) {
  const { permissions } = useOpenBusiness();
  const { pickup, orderNumber } = order;
  // An order without a pickup gives false here, so the code below reads pickup only when there is
  // one.
  const isWaiting = pickup?.state === 'AWAITING_COLLECTION';
  // Both must hold: the order takes actions, and it says that this user can have a PIN.
  const hasPin = takesActions(order) && order.canPin;
  if (!isWaiting && !hasPin) return null;
  return (
    <Card>
      <Stack gap={3}>
        {isWaiting && (
          <Stack gap={1}>
            <ThemedText variant="subheading">{stateText(order, pickup.allowed)}</ThemedText>
            {pickup.deadline ? <ThemedText>{`Collect by ${formatDeadline(pickup.deadline)}`}</ThemedText> : null}
            <ThemedText>
              {orderNumber ? `Order number: ${orderNumber}` : 'Refresh for the collection order number.'}
            </ThemedText>
            {pickup.allowed && !hasPin && !permissions.includes('purchasing.receive') && (
              <ThemedText>
                Only someone who may receive goods for this business gets the PIN to collect them.
              </ThemedText>
            )}
          </Stack>
        )}
        {hasPin && (
          <Button block disabled={open.busy} loading={open.running === 'pin'} onPress={() => void open.getPin()}>
            Get collection PIN
          </Button>
        )}
        <StepOutcome
          work={open}
          done={{ pin: open.pin && `Collection PIN: ${open.pin}. Show it only when collecting your goods.` }}
        />
      </Stack>
    </Card>
  );
}

/**
 * A closed window comes first, whatever the lifecycle says. With the window open, AT_PUDO reads
 * "Ready to collect", and any other lifecycle means that only some goods may be there.
 */
function stateText({ lifecycle }: BusinessOrder, isAllowed: boolean): string {
  if (!isAllowed) return 'Collection window closed. Ask Marevo Support.';
  return lifecycle === 'AT_PUDO' ? 'Ready to collect' : 'Some goods have arrived. Check the order status.';
}
