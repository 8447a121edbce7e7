import { Button, formatUgx, Row, TextInput } from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { typedBudget } from './basketAmounts';

interface BasketBudgetProps {
  missionId: string;
  budget: number | undefined;
  mayAct: boolean;
  /** Something is on its way: what is typed waits for it. */
  busy: boolean;
  onSet: (budget: number) => void;
}

export function BasketBudget({ missionId, budget, mayAct, busy, onSet }: BasketBudgetProps) {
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
  const submit = () => {
    if (busy) return;
    const amount = typedBudget(typed);
    if (amount !== undefined) onSet(amount);
    setTyped(undefined);
  };
  return (
    <Row gap={2} align="flex-end">
      <TextInput
        label="Budget in UGX"
        placeholder="Budget in UGX"
        testID={`budget-${missionId}`}
        inputMode="numeric"
        autoFocus
        value={typed}
        onChangeText={setTyped}
        onSubmitEditing={submit}
        style={styles.field}
      />
      <Button variant="secondary" disabled={busy} onPress={submit}>
        Set budget
      </Button>
    </Row>
  );
}

const styles = StyleSheet.create({ field: { flex: 1 } });
