import { Button, InlineAlert, IntoView, placeText, Row, Stack, ThemedText } from '@marevo/ui';
import { hashKey } from '@tanstack/react-query';
import { useState } from 'react';
import { previewReturn } from '../../../api/calls/returns';
import type { ReturnPreview } from '../../../records/orders/returnRecords';
import { Muted } from '../../Muted';
import { ReturnPreviewBlock } from '../blocks/ReturnPreviewBlock';
import { firstMissing, type ReturnQuestion } from './missingInReturn';
import { PartConditionStep, PartPointStep, PartReasonStep } from './PartSteps';
import type { RequestFormProps } from './RequestForm';
import { useReturnSending } from './ReturnWork';
import { SendingProblem } from './SendingProblem';
import { type ReturnFormState, useReturnForm } from './useReturnForm';

/** What each step asks, up to the last one. */
const QUESTIONS: readonly ReturnQuestion[][] = [
  ['quantity', 'reason', 'details'],
  ['condition', 'packaging'],
  ['destination'],
];
const LAST = QUESTIONS.length;

/** Four short steps for a vehicle part. Its photos follow when the return exists. */
export function PartRequestForm({ orderId, item, onDone, onBack }: RequestFormProps) {
  const [step, setStep] = useState(0);
  const state = useReturnForm({ orderId, item, parts: true, showsPreview: step === LAST });
  const { at, online, missing, points, isToMerchant, pointId, canChoosePoint, preview, choices, isReady } = state;
  const point = (points.data?.options ?? []).find(({ id }) => isToMerchant || id === pointId);
  const sending = useReturnSending({
    orderId,
    item,
    form: state.kept,
    check: async () => {
      if (isSameOffer(preview.data, await previewReturn(at, choices))) return;
      void preview.refetch();
      throw new Error('Return details changed. Check the return again.');
    },
    request: state.request,
    onRefused: preview.refetch,
    clear: state.clear,
    onDone,
    onBack,
  });

  return (
    <Stack gap={4}>
      {/* Shows the next step from its beginning: the button that leads there may stand far below. */}
      <IntoView key={step}>
        <Stack gap={4}>
          <Muted text={`Step ${step + 1} of 4`} />
          {!online && <InlineAlert tone="warning">Connect to the internet before sending a return.</InlineAlert>}
          {step === 0 && <PartReasonStep state={state} bought={item.quantity} />}
          {step === 1 && <PartConditionStep state={state} />}
          {step === 2 && <PartPointStep state={state} />}
          {step === LAST && (
            <>
              <ThemedText variant="subheading">Check before you send</ThemedText>
              {point && <ThemedText>{`Take it to ${placeText(point.name, point.address)}.`}</ThemedText>}
              <Preview preview={preview} />
              <Muted text="You can send photos after the request, before handing over the part." />
              <SendingProblem
                sending={sending}
                advice="Check your return status before sending again."
                checkLabel="Check my return"
              />
              <Button
                block
                loading={sending.sending}
                disabled={!isReady || sending.isLocked}
                waitsFor={firstMissing(missing)}
                onPress={sending.send}
              >
                Send return request
              </Button>
            </>
          )}
        </Stack>
      </IntoView>
      <Row justify="space-between">
        {step === 0 ? (
          <Button variant="secondary" onPress={sending.leave}>
            Close
          </Button>
        ) : (
          <Button variant="secondary" disabled={sending.isLocked} onPress={() => setStep(step - 1)}>
            Back
          </Button>
        )}
        {step < LAST && (
          <Button
            disabled={step === LAST - 1 && !(online && canChoosePoint)}
            waitsFor={firstMissing(missing, QUESTIONS[step])}
            onPress={() => setStep(step + 1)}
          >
            Next
          </Button>
        )}
      </Row>
    </Stack>
  );
}

function Preview({ preview }: Pick<ReturnFormState, 'preview'>) {
  if (preview.isFetching) return <ThemedText tone="muted">Checking your return…</ThemedText>;
  if (preview.isError) {
    return (
      <InlineAlert tone="alert" action={{ label: 'Check again', onPress: () => void preview.refetch() }}>
        Could not check the return. Try again.
      </InlineAlert>
    );
  }
  return preview.data ? <ReturnPreviewBlock p={preview.data} /> : null;
}

/** Whether a return still costs and brings what the customer has seen. */
function isSameOffer(seen: ReturnPreview | undefined, now: ReturnPreview): boolean {
  const offer = ({ decision, refund }: ReturnPreview) =>
    hashKey([decision.cost, decision.packaging, decision.conditions, refund]);
  return Boolean(
    now.can_request && now.decision && now.refund && seen?.decision && seen.refund && offer(seen) === offer(now),
  );
}
