/*
 * Draws the lower part of the price form: the running total, how long the price is valid, a
 * message and the buttons. The values live in the form that PriceRequestDetail owns; days and
 * message are changed here through form.change, while prices are typed in RequestGoods and only
 * added up here. Sending and cancelling are handed back to the caller.
 */
import { Button, countOf, InlineAlert, Row, Stack, TextInput, ThemedText } from '@marevo/ui';
import type { useRecordForm } from '@marevo/ui/writes';
import { moneyText } from '../records/moneyText';
import type { MerchantPriceRequest } from '../records/PriceRequest';
import { goodsTotal, linesOf } from './requestPrices';
import type { PriceAnswer } from './useRequestWrites';

interface PriceEditorProps {
  request: MerchantPriceRequest;
  isBuyer: boolean;
  /** The user can still agree to the other side's price, until they send their own. */
  canAgree: boolean;
  form: ReturnType<typeof useRecordForm<PriceAnswer>>;
  notice?: string;
  /**
   * Stops the fields and Send but not Cancel, so the user can still leave the form while the
   * request on screen is not fresh. Cancel waits only for busy.
   */
  disabled: boolean;
  busy: boolean;
  onSend: () => void;
  onCancel: () => void;
}

/**
 * The form starts at 3 days, set in NO_ANSWER, which has to be in this list for a button to be
 * marked at the start.
 */
const DAYS = [1, 3, 7, 30];

/** Below the goods with their price fields: what these prices come to, and what goes with them. */
export function PriceEditor(props: PriceEditorProps) {
  const { request, isBuyer, canAgree, form, notice, disabled, busy, onSend, onCancel } = props;
  // For a buyer nothing here changes days, because only the shop gets the buttons.
  const { prices, days, message } = form.values;
  // Undefined until there is a total, which shows the hint and keeps Send disabled; a total of 0
  // still counts as one. The sum is in cents and is divided for display, so 2150000 becomes 21500.
  const cents = goodsTotal(linesOf(request), prices);
  return (
    <Stack>
      <Stack gap={1}>
        <ThemedText variant="subheading">Your total for goods</ThemedText>
        {cents === undefined ? (
          <ThemedText tone="muted">Enter each price</ThemedText>
        ) : (
          <ThemedText variant="title" accessibilityRole="text">
            {moneyText(cents / 100)}
          </ThemedText>
        )}
      </Stack>
      {isBuyer ? (
        <ThemedText tone="muted">Uses the shop’s existing expiry date.</ThemedText>
      ) : (
        <Stack gap={2}>
          <ThemedText variant="subheading">How long is this price valid?</ThemedText>
          <Row wrap gap={2}>
            {DAYS.map((one) => (
              <Button
                key={one}
                size="sm"
                variant={one === days ? 'primary' : 'secondary'}
                selected={one === days}
                disabled={disabled}
                onPress={() => form.change({ days: one })}
              >
                {countOf(one, 'day')}
              </Button>
            ))}
          </Row>
        </Stack>
      )}
      {canAgree && (
        <ThemedText>{`If you send this, you can no longer agree to the ${isBuyer ? 'shop' : 'buyer'}'s price.`}</ThemedText>
      )}
      <TextInput
        label="Message (optional)"
        multiline
        maxLength={1000}
        editable={!disabled}
        value={message}
        onChangeText={(text) => form.change({ message: text })}
      />
      {notice && <InlineAlert tone="warning">{notice}</InlineAlert>}
      <Button block disabled={disabled || cents === undefined} loading={busy} onPress={onSend}>
        Send price
      </Button>
      <Button block variant="secondary" disabled={busy} onPress={onCancel}>
        Cancel
      </Button>
    </Stack>
  );
}
