/*
 * Offers to close the receiving of an order, and shows nothing when that can't be done. With goods
 * outstanding, the first tap only sets `asked`, and the question then leads to the closing step.
 * With none, the tap closes at once.
 */
import { Button, Question, ThemedText } from '@marevo/ui';
import { type OrderPartProps, takesActions } from '../useBusinessOrder';
import type { Count } from './useCount';

interface FinishCountingProps extends OrderPartProps {
  count: Count;
}

/**
 * One name for three uses: the action sent, the step that `running` tells of, and the question
 * held in `asked`.
 */
const FINISH = 'close-receiving';

/** Ends the count of an order, for good. It asks first while goods are still to count. */
export function FinishCounting({ order, open, count }: FinishCountingProps) {
  const { receipt } = order;
  const { busy, running, asked, ask, step } = open;
  if (!takesActions(order) || !receipt.canClose) return null;
  const missing = receipt.lines.filter(({ outstanding }) => outstanding > 0);
  // The question stays up, with its button loading, until the step has ended, and goes whether or
  // not the closing worked. Typed counts are cleared only once it is done.
  const finish = async () => {
    await step({ action: FINISH, isDone: (now) => now.receipt.status === 'CLOSED', onDone: count.clear });
    ask(undefined);
  };
  // Closing clears the typed counts, so it waits while some are unsaved or the last save is
  // unclear.
  const state = { disabled: busy || count.isUnsaved, loading: running === FINISH };
  return (
    <>
      {asked === FINISH && missing.length > 0 ? (
        <Question
          plain
          title="Finish counting this order? No further counts can be saved."
          text={`Still to count: ${missing.map(({ name, outstanding, unit }) => `${name} (${outstanding} ${unit})`).join(', ')}`}
          yes="Yes, finish"
          no="Go back"
          disabled={state.disabled}
          busy={state.loading}
          onYes={() => void finish()}
          onNo={() => ask(undefined)}
        />
      ) : (
        <Button block variant="secondary" {...state} onPress={() => (missing.length > 0 ? ask(FINISH) : void finish())}>
          Finish counting
        </Button>
      )}
      {count.isUnsaved && (
        <ThemedText variant="bodySmall" tone="muted">
          Save what you have counted before you finish.
        </ThemedText>
      )}
    </>
  );
}
