import { Button, Select, Stack, TextInput } from '@marevo/ui';
import { useState } from 'react';
import { type Dispute, openDispute } from '../../api/calls/disputes';
import { Muted } from '../Muted';
import { DISPUTE_TYPES } from './disputeTypes';
import type { TrustLine, TrustWrites } from './useOrderTrust';

interface NewDisputeProps {
  orderId: string;
  lines: readonly TrustLine[];
  /** Those that are open already. */
  disputes: readonly Dispute[];
  writes: TrustWrites;
}

const NOT_CHOSEN = { value: '', label: 'Choose' };
const TYPE_OPTIONS = [NOT_CHOSEN, ...DISPUTE_TYPES];
const EMPTY = { type: '', lineId: '', description: '' };

export function NewDispute({ orderId, lines, disputes, writes: { running, busy, write } }: NewDisputeProps) {
  const [form, setForm] = useState(EMPTY);
  const { type, lineId, description } = form;
  const change = (part: Partial<typeof EMPTY>) => setForm((now) => ({ ...now, ...part }));

  const send = () => {
    const known = disputes.map(({ dispute_id }) => dispute_id);
    write({
      name: 'dispute',
      once: `dispute ${type} ${lineId}`,
      send: () => openDispute(orderId, { disputeType: type, orderLineId: lineId || undefined, description }),
      isDone: (news) =>
        news.disputes?.some(
          (one) =>
            !known.includes(one.dispute_id) &&
            one.dispute_type === type &&
            (lineId === '' || one.order_line_id === lineId),
        ),
      // What was written meanwhile stays.
      onDone: () => setForm((now) => (now === form ? EMPTY : now)),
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
      <Button loading={running === 'dispute'} disabled={busy || !type || !description} onPress={send}>
        Open dispute
      </Button>
      <Muted text="After you open it, the case shows which photos or videos it needs, if any." />
    </Stack>
  );
}
