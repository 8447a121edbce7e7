/*
 * Shows the place, the kind of delivery and the total of a plan, and sends the order once the
 * request is approved. Who can't send it gets a hint instead of the button. Sending goes through
 * the writer shared with the other steps of the card, and later readings tell whether the order
 * arrived.
 */
import { Button, formatMoneyText, InlineAlert, Stack, TapShield, ThemedText, useServerClock } from '@marevo/ui';
import { DECIDE_AGAIN } from '@marevo/ui/writes';
import { submitBuyingOrder } from '../../../api/calls/businessBuying';
import type { BuyingDeliveryPlan, BuyingOverview } from '../../../records/business/buying';
import { useOpenBusiness } from '../../page/OpenBusinessContext';
import { StepOutcome } from '../../page/StepOutcome';
import type { RequestProps } from './BuyingRequestCard';
import { requestIn } from './requestIn';

/** Where the goods are to be collected and for how much in all; once approved, the order is sent from here. */
export function DeliveryPlan({ plan, request, work }: RequestProps & { plan: BuyingDeliveryPlan }) {
  // Only two delivery labels exist: every mode other than WHOLESALER_FREE_DELIVERY gets the second
  // one.
  const { destination, mode, total } = plan;
  const { id, version, status } = request;
  const name = `submit ${id}`;
  // Used only to choose the hint that somebody else must send the order; the button itself depends
  // on canCheckGoods.
  const { permissions } = useOpenBusiness();
  const isToSend = request.transactionEnabled && status === 'AUTHORIZED';
  // An expiry equal to the clock has already run out. Without an expiry, Date.parse gives NaN, and
  // no comparison with NaN is true, so no warning appears. When this value flips, the alert moves
  // the button; the TapShield has it as its key and is therefore mounted afresh.
  const hasRunOut = Date.parse(request.sourceSnapshot?.expiresAt ?? '') <= useServerClock(isToSend);
  const submit = () =>
    work.write({
      name,
      sends: 'SUBMIT',
      send: (businessId) => submitBuyingOrder(businessId, request),
      // ORDER_SUBMITTED in a reading proves that the order arrived, even if its answer was lost.
      isDone: (now: BuyingOverview) => requestIn(now, id)?.status === 'ORDER_SUBMITTED',
      // The order belongs to the version that was on the screen; another version, or a missing
      // request, gives false.
      isAsSeen: (now) => requestIn(now, id)?.version === version,
      changedText: DECIDE_AGAIN,
    });
  return (
    <Stack gap={2}>
      <Stack gap={1}>
        <ThemedText>{`Collect at ${destination.label}`}</ThemedText>
        {destination.address ? <ThemedText tone="muted">{destination.address}</ThemedText> : null}
        <ThemedText>
          {`Delivery: ${mode === 'WHOLESALER_FREE_DELIVERY' ? 'Wholesaler delivery' : 'Marevo delivery'}`}
        </ThemedText>
        <ThemedText>{`Total including delivery: ${formatMoneyText(total)}`}</ThemedText>
      </Stack>
      {isToSend && !request.canCheckGoods && !permissions.includes('purchasing.place') && (
        <ThemedText>Not ordered yet. Someone who may send orders for this business must send this one.</ThemedText>
      )}
      {isToSend && request.canCheckGoods && (
        <Stack gap={2}>
          {hasRunOut && (
            <InlineAlert tone="warning">
              This price has run out. “Check goods and prices now” tells what the goods cost today.
            </InlineAlert>
          )}
          <Button
            block
            about={request.title}
            disabled={work.busy}
            loading={work.running === name}
            onPress={() => void submit()}
          >
            Send approved order
          </Button>
          {/* After an approval, this button appears where "Confirm choice" was: a second tap there must not send the
              order. */}
          <TapShield key={String(hasRunOut)} forNewcomer />
        </Stack>
      )}
      <StepOutcome work={work} done={{ [name]: 'Order sent to supplier. Nothing has been paid.' }} />
    </Stack>
  );
}
