/*
 * Lets the seller open a PIN field for one sale, type the numbers and send them. The typed PIN is
 * held in the one entry of the shared sales work, so opening the field of another sale closes this
 * one. Every change goes to typePin, and both the confirm button and the submit of the keyboard
 * end in the same send.
 */
import { AnswerAlert, Button, PinInput, Row, Stack, ThemedText } from '@marevo/ui';
import type { SellerSale } from '../../api/calls/sellerSales';
import { isAssistedCommerce } from '../../api/clientSession';
import type { SalesWork } from './useSales';

/**
 * Sets both the field length and the check before sending. The texts and labels below say "four"
 * and "4-digit" in words, so they have to change with it.
 */
const PIN_LENGTH = 4;

interface HandOverSaleProps {
  sale: SellerSale;
  work: SalesWork;
}

/** Takes the PIN that the seller is given in exchange for the thing. */
export function HandOverSale({ sale, work }: HandOverSaleProps) {
  const { order_line_id: lineId, item, direct_delivery: isDirect } = sale;
  const { entry, handover, canHandOver } = work;
  const isSending = handover.running === lineId;
  const failure = handover.failureOf(lineId);
  // With no entry open this compares undefined with the line id, which gives false and shows the
  // opening button.
  const isOpen = entry?.lineId === lineId;
  // The length is read from whichever entry is open, even that of another sale, so send asks for
  // isOpen as well. A PIN of "123" has length 3 and is not ready.
  const isReady = canHandOver && entry?.pin.length === PIN_LENGTH;
  // Submitting from the keyboard goes past the disabled state of the button, so the conditions are
  // checked here again.
  const send = () => {
    if (isOpen && isReady) void work.handOver(entry);
  };
  return (
    <Stack gap={3}>
      <ThemedText>
        {isDirect
          ? 'Hand the parcel to your assigned delivery agent. Enter the four numbers the agent gives you only when handing over the item.'
          : 'Pack the item safely. Show the parcel number to the pickup point staff. Enter the four numbers they give you when they take the item.'}
      </ThemedText>
      {isAssistedCommerce() && (
        <ThemedText>
          If you are not there, have the customer call you with the numbers. Their own Marevo app takes them, too.
        </ThemedText>
      )}
      {isOpen ? (
        <>
          <PinInput
            label={isDirect ? '4-digit delivery agent PIN' : '4-digit pickup point PIN'}
            length={PIN_LENGTH}
            value={entry.pin}
            editable={!isSending}
            onChange={(pin) => work.typePin(lineId, pin)}
            onSubmitEditing={send}
          />
          <Row gap={2} evenButtons>
            <Button about={item} loading={isSending} disabled={!isReady} onPress={send}>
              Confirm handover
            </Button>
            <Button variant="secondary" about={item} disabled={handover.busy} onPress={work.closeEntry}>
              Close
            </Button>
          </Row>
        </>
      ) : (
        <Button about={item} disabled={!canHandOver} onPress={() => work.openEntry(lineId)}>
          Enter handover PIN
        </Button>
      )}
      {failure && (
        <AnswerAlert tone="alert">
          {`${failure} Refresh sales if you are unsure whether handover succeeded.`}
        </AnswerAlert>
      )}
    </Stack>
  );
}
