import { Button, countProblem, Stack, TextInput, ThemedText, typedCount } from '@marevo/ui';
import { useState } from 'react';
import { GoodsToPack } from './GoodsToPack';
import type { PackingRow } from './packingState';

interface PackingChecklistProps {
  rows: readonly PackingRow[];
  disabled: boolean;
  busy?: boolean;
  onSave: (packages: number) => void;
}

const MOST_PACKAGES = 1_000_000;

/** Every product is ticked once it is packed; then the packages are counted. */
export function PackingChecklist({ rows, disabled, busy, onSave }: PackingChecklistProps) {
  const [packed, setPacked] = useState<readonly string[]>([]);
  const [count, setCount] = useState('');
  const ticked = rows.filter(({ line_id }) => packed.includes(line_id)).length;
  const packages = Number(typedCount(count));
  const isComplete = rows.length > 0 && ticked === rows.length && packages >= 1 && packages <= MOST_PACKAGES;
  return (
    <Stack gap={3}>
      <Stack gap={1}>
        <ThemedText tone="muted">Touch each product after packing it.</ThemedText>
        <ThemedText variant="subheading">{`${ticked} of ${rows.length} products packed`}</ThemedText>
      </Stack>
      <Stack gap={2}>
        {rows.map((row) => {
          const isPacked = packed.includes(row.line_id);
          const others = packed.filter((id) => id !== row.line_id);
          return (
            <GoodsToPack
              key={row.line_id}
              row={row}
              isPacked={isPacked}
              disabled={disabled}
              onPress={() => setPacked(isPacked ? others : [...others, row.line_id])}
            />
          );
        })}
      </Stack>
      <TextInput
        label="How many packages in total?"
        helperText="Count the actual cartons, sacks or other packages you will hand over."
        keyboardType="number-pad"
        editable={!disabled}
        value={count}
        error={countProblem(count)}
        onChangeText={setCount}
      />
      <Button block disabled={disabled || !isComplete} loading={busy} onPress={() => onSave(packages)}>
        Goods packed
      </Button>
    </Stack>
  );
}
