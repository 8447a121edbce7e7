import { AnswerAlert, Button, Select, Stack, TextInput } from '@marevo/ui';
import { addedSince } from '@marevo/ui/writes';
import { openDispute } from '../../api/calls/disputes';
import { seenEntries } from '../../shared/beforeSending';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { Muted } from '../Muted';
import { DISPUTE_TYPES } from './disputeTypes';
import type { DisputesState, TrustLine } from './useOrderTrust';

interface NewDisputeProps {
  orderId: string;
  lines: readonly TrustLine[];
  state: DisputesState;
  onOpened: () => void;
}

const NOT_CHOSEN = { value: '', label: 'Choose' };
const TYPE_OPTIONS = [NOT_CHOSEN, ...DISPUTE_TYPES];
const EMPTY = { type: '', lineId: '', description: '' };

function missingInDispute({ type, description }: typeof EMPTY) {
  if (type === '') return 'Choose what the problem is.';
  return description === '' && 'Say what happened.';
}

export function NewDispute({ orderId, lines, state, onOpened }: NewDisputeProps) {
  const { running, busy, failureOf, write } = state.writes;
  const form = useCustomerForm(`dispute ${orderId}`, EMPTY, { outlivesApp: true });
  const { change } = form;
  const { type, lineId, description } = form.values;
  const failure = failureOf('dispute');

  const readAgain = async () => (await state.query.refetch({ throwOnError: true })).data?.disputes ?? [];
  const send = () => {
    const dispute = { disputeType: type, orderLineId: lineId || undefined, description };
    let seen = state.disputes;
    void write({
      name: 'dispute',
      sends: dispute,
      form,
      prepare: async () => {
        seen = await seenEntries(seen, readAgain);
      },
      send: () => openDispute(orderId, dispute),
      isDone: ({ disputes }) =>
        addedSince(seen, ({ dispute_id }) => dispute_id)(
          disputes,
          (one) => one.dispute_type === type && (lineId === '' || one.order_line_id === lineId),
        ),
      isFinal: true,
      onDone: onOpened,
    });
  };

  return (
    <Stack gap={3}>
      <Muted text="Open a dispute" />
      <Select
        label="What is the problem?"
        options={TYPE_OPTIONS}
        value={type}
        onValueChange={(chosen) => change({ type: chosen })}
      />
      {lines.length > 1 && (
        <Select
          label="Which merchant?"
          options={[
            NOT_CHOSEN,
            ...lines.map(({ order_line_id, merchant_name }) => ({
              value: order_line_id,
              label: merchant_name || order_line_id,
            })),
          ]}
          value={lineId}
          onValueChange={(chosen) => change({ lineId: chosen })}
        />
      )}
      <TextInput
        label="Describe what happened"
        multiline
        value={description}
        onChangeText={(text) => change({ description: text })}
      />
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      <Button loading={running === 'dispute'} disabled={busy} waitsFor={missingInDispute(form.values)} onPress={send}>
        Open dispute
      </Button>
      <Muted text="After you open it, the case shows which photos or videos it needs, if any." />
    </Stack>
  );
}
