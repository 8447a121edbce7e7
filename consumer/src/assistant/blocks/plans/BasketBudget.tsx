/*
 * Shows the budget of a basket as a button that turns into an amount field when tapped. Nothing
 * leaves the component until the typed amount is submitted, and then onSet gets it as a number.
 */
import { AmountInput, Button, formatUgx, Stack, typedAmount } from '@marevo/ui';
import { useState } from 'react';

interface BasketBudgetProps {
  missionId: string;
  budget: number | undefined;
  mayAct: boolean;
  /** Something is being sent: the typed budget can be set only afterwards. */
  busy: boolean;
  onSet: (budget: number) => void;
}

export function BasketBudget({ missionId, budget, mayAct, busy, onSet }: BasketBudgetProps) {
  // Undefined means that the field is closed, while an empty string is an open field with nothing
  // in it.
  const [typed, setTyped] = useState<string>();
  if (typed === undefined) {
    return (
      <Button
        variant="secondary"
        testID="budget-chip"
        disabled={!mayAct}
        onPress={() => setTyped(budget === undefined ? '' : String(budget))}
      >
        {budget === undefined ? 'Add a budget' : `Budget ${formatUgx(budget)} · change`}
      </Button>
    );
  }
  const amount = typedAmount(typed);
  const submit = () => {
    // An unusable amount or a zero keeps the field open. An empty one closes it and sends nothing,
    // so clearing the field does not remove a budget. Typing 50000 calls onSet(50000) and closes
    // it.
    if (busy || amount === undefined || amount === '0') return;
    if (amount !== '') onSet(Number(amount));
    setTyped(undefined);
  };
  return (
    <Stack gap={2}>
      <AmountInput
        aboveZero
        isGiven
        label="Budget in UGX"
        placeholder="Budget in UGX"
        testID={`budget-${missionId}`}
        autoFocus
        value={typed}
        onChange={setTyped}
        onSubmitEditing={submit}
      />
      <Button variant="secondary" disabled={busy} onPress={submit}>
        Set budget
      </Button>
    </Stack>
  );
}
