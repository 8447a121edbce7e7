import { AmountInput, AnswerAlert, Button, Stack, TapShield, ThemedText, typedAmount } from '@marevo/ui';
import type { RecordQuery } from '@marevo/ui/writes';
import { useRecordForm } from '@marevo/ui/writes';
import { saveProcurementPolicy } from '../api/calls/approvals';
import type { MoneyString } from '../records/MoneyString';
import type { ProcurementPolicy, SpendingPolicy } from '../records/Procurement';
import { useCardWrites } from '../session/useCardWrites';
import { priceDigits } from '../shared/priceInCents';

export interface SpendingLimitProps {
  policy: ProcurementPolicy;
  /** The read that the policy is from. */
  query: RecordQuery<SpendingPolicy>;
  isFresh: boolean;
  onClose: () => void;
}

const MAX_DIGITS = 12;

const isSameLimit = (one: MoneyString | null, other: MoneyString | null) =>
  one === null || other === null ? one === other : Number(one) === Number(other);

/** The general limit, as a form. */
export function SpendingLimit({ policy, query, isFresh, onClose }: SpendingLimitProps) {
  const { approval_threshold, updated_at } = policy;
  const form = useRecordForm({ limit: priceDigits(approval_threshold ?? '') }, updated_at);
  const { write, busy, failureOf } = useCardWrites({
    record: ['procurement-policy'],
    query,
    alsoChanges: ['po-quote'],
  });
  const limit = typedAmount(form.values.limit);
  const isTooLong = (limit ?? '').length > MAX_DIGITS;
  const disabled = !isFresh || busy;
  const problem = failureOf() ?? form.notice;

  const save = async () => {
    form.decide();
    const wanted = limit || null;
    const isSaved = await write({
      name: 'limit',
      sends: wanted,
      send: ({ now = { policy } }) =>
        saveProcurementPolicy({ approval_threshold: wanted, expected_updated_at: now.policy.updated_at }),
      isDone: (now) => now.policy.updated_at !== updated_at && isSameLimit(now.policy.approval_threshold, wanted),
      isAsSeen: (now) => now.policy.updated_at === updated_at,
      onDone: form.saved,
    });
    if (isSaved) onClose();
  };

  return (
    <Stack gap={3}>
      <AmountInput
        label="Ask for approval from (UGX)"
        editable={!disabled}
        value={form.values.limit}
        error={isTooLong ? `Enter at most ${MAX_DIGITS} digits.` : undefined}
        onChange={(typed) => form.change({ limit: typed })}
      />
      <Button variant="secondary" size="sm" disabled={disabled} onPress={() => form.change({ limit: '' })}>
        No general limit
      </Button>
      <ThemedText variant="bodySmall" tone="muted">
        Individual staff limits and spending groups will not change.
      </ThemedText>
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
      <Button block disabled={disabled || limit === undefined || isTooLong} loading={busy} onPress={() => void save()}>
        Save spending limit
      </Button>
      <Button block variant="secondary" disabled={busy} onPress={onClose}>
        Cancel
      </Button>
      <TapShield />
    </Stack>
  );
}
