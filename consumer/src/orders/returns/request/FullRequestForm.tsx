import { Button, InlineAlert, Select, Stack, TextInput, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { ReturnCondition, ReturnReason } from '../../../api/calls/returns';
import type { ConsumerNavigation } from '../../../navigation/ConsumerScreen';
import { Muted } from '../../Muted';
import { SupportContact } from '../../support/SupportContact';
import { ReturnPreviewBlock } from '../blocks/ReturnPreviewBlock';
import { returnFailure } from '../returnFailure';
import { Attachments } from './Attachments';
import { firstMissing } from './missingInReturn';
import { QuantityChoice } from './QuantityChoice';
import type { RequestFormProps } from './RequestForm';
import { ReturnPointChoice } from './ReturnPointChoice';
import { useReturnSending } from './ReturnWork';
import { RETURN_CONDITION_LABEL, RETURN_REASON_LABEL } from './returnForm';
import { SendingProblem } from './SendingProblem';
import { sendReturnEvidence, useAttachments } from './useAttachments';
import { useReturnForm } from './useReturnForm';

const optionsOf = (labels: Record<string, string>) =>
  Object.entries(labels).map(([value, label]) => ({ value, label }));

const REASONS = optionsOf(RETURN_REASON_LABEL);
const CONDITIONS = optionsOf(RETURN_CONDITION_LABEL);
const PACKAGING = optionsOf({ yes: 'Yes', no: 'No' });

/** Asks for everything on one page, with photos and a video that go with the request. */
export function FullRequestForm({ orderId, item, onDone, onBack }: RequestFormProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  const state = useReturnForm({ orderId, item, parts: false, showsPreview: true });
  const { form, change, missing, preview, isReady } = state;
  const attachments = useAttachments(item.order_line_item_id);
  const sending = useReturnSending({
    orderId,
    item,
    form: state.kept,
    request: state.request,
    complete: (caseId) => sendReturnEvidence({ orderId, caseId, evidence: attachments.evidence }),
    onRefused: preview.refetch,
    clear: () => {
      state.clear();
      attachments.clear();
    },
    onDone,
    onBack,
  });
  const { busy, isLocked } = sending;

  return (
    <Stack gap={4}>
      <QuantityChoice
        bought={item.quantity}
        value={form.quantity}
        onChange={(quantity) => change({ quantity })}
        disabled={isLocked}
      />
      <Select
        label="Reason"
        placeholder="Choose a reason"
        options={REASONS}
        value={form.reasonCode}
        onValueChange={(reason) => change({ reasonCode: reason as ReturnReason })}
        disabled={isLocked}
      />
      <Select
        label="Condition of the item now"
        placeholder="Choose the condition"
        options={CONDITIONS}
        value={form.condition}
        onValueChange={(condition) => change({ condition: condition as ReturnCondition })}
        disabled={isLocked}
      />
      <Select
        label="Do you still have the original packaging?"
        placeholder="Choose"
        options={PACKAGING}
        value={form.packaging}
        onValueChange={(packaging) => change({ packaging: packaging === 'yes' ? 'yes' : 'no' })}
        disabled={isLocked}
      />
      <TextInput
        label={
          form.reasonCode === 'OTHER' ? 'Tell us more about the problem' : 'Tell us more about the problem (optional)'
        }
        value={form.details}
        onChangeText={(details) => change({ details })}
        editable={!isLocked}
        multiline
      />
      <ReturnPointChoice state={state} disabled={isLocked} />
      <Muted text="No pickup from your home. Take the items to the confirmed return point by the deadline shown after requesting. Marevo checks them before approving a refund." />
      <Attachments attachments={attachments} disabled={isLocked} />
      {preview.isFetching ? (
        <ThemedText tone="muted">Checking your return and refund…</ThemedText>
      ) : preview.isError ? (
        <InlineAlert tone="alert" action={{ label: 'Check return again', onPress: () => void preview.refetch() }}>
          {returnFailure(preview.error)}
        </InlineAlert>
      ) : (
        preview.data && <ReturnPreviewBlock p={preview.data} />
      )}
      <SendingProblem
        sending={sending}
        advice="Check whether the return was already requested before trying again."
        checkLabel="Check my returns"
      />
      <Button
        block
        loading={sending.sending}
        disabled={!isReady || attachments.busy || isLocked}
        waitsFor={firstMissing(missing)}
        onPress={sending.send}
      >
        {sending.sending ? 'Sending…' : 'Confirm return request'}
      </Button>
      <Button block variant="secondary" disabled={busy} onPress={sending.leave}>
        Back to returns
      </Button>
      <SupportContact
        orderId={orderId}
        quickOrderHelp
        buttonLabel="Get help with this return"
        onOpenCase={(caseId) => navigation.navigate('SupportCase', { caseId })}
      />
    </Stack>
  );
}
