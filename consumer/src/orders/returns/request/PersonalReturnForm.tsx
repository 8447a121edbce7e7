import { Button, formatUgx, placeText, Stack, TextInput, ThemedText, useNetworkStatus } from '@marevo/ui';
import { requestPersonalReturn } from '../../../api/calls/returns';
import { useCustomerForm } from '../../../shared/useCustomerForm';
import type { RequestFormProps } from './RequestForm';
import { useReturnSending } from './ReturnWork';
import { SendingProblem } from './SendingProblem';

/** For what was bought from a person: it goes back without a reason. */
export function PersonalReturnForm({
  orderId,
  item,
  onDone,
  onBack,
  parts = false,
}: RequestFormProps & { parts?: boolean }) {
  const { online } = useNetworkStatus();
  const itemId = item.order_line_item_id;
  const form = useCustomerForm(`personal return ${itemId}`, { reason: '' }, { outlivesApp: true });
  const { values, change, clear } = form;
  const sending = useReturnSending({
    orderId,
    item,
    form,
    request: async () => {
      await requestPersonalReturn({ orderId, itemId }, values.reason);
      return undefined;
    },
    clear,
    onDone,
    onBack,
  });
  const { return_point: point, handover_hours: hours, estimated_refund_amount: refund } = item;
  return (
    <Stack gap={3}>
      <ThemedText>
        {`Return it to ${placeText(point?.name || 'the pickup point where you collected it', point?.address)}.`}
      </ThemedText>
      {hours != null && <ThemedText>{`Take it there within ${hours} hours after requesting the return.`}</ThemedText>}
      {refund == null ? (
        <ThemedText>Marevo needs to check the refund amount for this order.</ThemedText>
      ) : (
        <ThemedText variant="heading">{`Refund: ${formatUgx(refund)}`}</ThemedText>
      )}
      <ThemedText>You do not need to give a reason.</ThemedText>
      {!parts && (
        <TextInput
          label="Reason (optional)"
          value={values.reason}
          onChangeText={(reason) => change({ reason })}
          editable={!sending.isLocked}
          multiline
        />
      )}
      <SendingProblem
        sending={sending}
        advice="Check your return status before sending again."
        checkLabel="Check my returns"
      />
      <Button loading={sending.sending} disabled={sending.isLocked || (parts && !online)} onPress={sending.send}>
        Request return
      </Button>
      <Button variant="secondary" disabled={sending.busy} onPress={sending.leave}>
        Close
      </Button>
    </Stack>
  );
}
