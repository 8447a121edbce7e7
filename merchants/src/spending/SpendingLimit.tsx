/*
 * Lets the user type a new general limit, or clear it, and saves it against the version of the
 * policy it was based on. The typed text lives in a record form tied to the policy's updated_at,
 * and the write goes through the card's shared write hook. If the policy changes meanwhile, the
 * text stays and a new tap on save sends the newer version. The form closes after a finished save
 * or on Cancel.
 */
import { AmountInput, AnswerAlert, amountToType, Button, IntoView, Stack, ThemedText, typedAmount } from '@marevo/ui';
import { holds, type RecordQuery, type ShownIn, useRecordForm } from '@marevo/ui/writes';
import { type NewSpendingLimit, saveProcurementPolicy } from '../api/calls/approvals';
import { accountKey } from '../api/clientSession';
import type { ProcurementPolicy, SpendingPolicy } from '../records/Procurement';
import { useCardWrites } from '../session/useCardWrites';

export interface SpendingLimitProps {
  policy: ProcurementPolicy;
  /** The read that the policy is from. */
  query: RecordQuery<SpendingPolicy>;
  /**
   * While false, the field and the save button are locked, but Cancel still works.
   */
  isFresh: boolean;
  onClose: () => void;
}

/**
 * Counted on the amount as read, without the separators that were typed.
 */
const MAX_DIGITS = 12;

/**
 * Pairs what is sent with the policy's fields, to tell whether a save has arrived. The expected
 * version has no counterpart, as updated_at has moved on by then.
 */
const SHOWN: ShownIn<ProcurementPolicy, NewSpendingLimit> = {
  approval_threshold: ({ approval_threshold }) => approval_threshold,
  expected_updated_at: null,
};

/** The general limit, as a form. */
export function SpendingLimit({ policy, query, isFresh, onClose }: SpendingLimitProps) {
  const { approval_threshold, updated_at } = policy;
  const form = useRecordForm({ limit: amountToType(approval_threshold) }, updated_at, [accountKey('spending limit')]);
  const { write, busy, failureOf } = useCardWrites({
    record: ['procurement-policy'],
    query,
    alsoChanges: ['po-quote'],
  });
  // Undefined means unreadable and blocks the save; an empty text is allowed and means no limit.
  const limit = typedAmount(form.values.limit);
  const isTooLong = (limit ?? '').length > MAX_DIGITS;
  const disabled = !isFresh || busy;
  const problem = failureOf() ?? form.notice;

  const save = () => {
    // Empty becomes null, which takes the limit away.
    const sent = { approval_threshold: limit || null, expected_updated_at: updated_at };
    void write({
      name: 'limit',
      sends: sent.approval_threshold,
      form,
      // Uses the version of a newer read if there is one, or else that of the policy on screen.
      send: ({ now = { policy } }) => saveProcurementPolicy({ ...sent, expected_updated_at: now.policy.updated_at }),
      // A new updated_at alone may be a colleague's work, so the threshold must match what was
      // sent too.
      isDone: (now) => now.policy.updated_at !== updated_at && holds(now.policy, sent, SHOWN),
      isAsSeen: (now) => now.policy.updated_at === updated_at,
      close: onClose,
    });
  };
  // Drops the typed text before closing; Cancel is disabled during a save, so this can't cut in on
  // one.
  const leave = () => {
    form.clear();
    onClose();
  };

  return (
    <IntoView>
      <Stack gap={3}>
        <AmountInput
          isGiven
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
        <Button block disabled={disabled || limit === undefined || isTooLong} loading={busy} onPress={save}>
          Save spending limit
        </Button>
        <Button block variant="secondary" disabled={busy} onPress={leave}>
          Cancel
        </Button>
      </Stack>
    </IntoView>
  );
}
