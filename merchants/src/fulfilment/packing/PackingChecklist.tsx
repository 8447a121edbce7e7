/*
 * Collects the ticks and the number of packages for a list of goods, and passes the number on once
 * every row is ticked and the number is in range. Both inputs live in a kept form, named by the
 * account and the goods. The form itself goes along to `onSave`, so the one who saves can deal
 * with it after the answer.
 */
import { Button, countProblem, Stack, TextInput, ThemedText, typedCount } from '@marevo/ui';
import { type SentForm, useKeptForm } from '@marevo/ui/writes';
import { useState } from 'react';
import { accountKey } from '../../api/clientSession';
import { GoodsToPack } from './GoodsToPack';
import type { PackingRow } from './packingState';

interface PackingChecklistProps {
  /** Names what is packed, so that the ticks are kept for these goods when the page is left. */
  goods: string;
  rows: readonly PackingRow[];
  disabled: boolean;
  busy?: boolean;
  onSave: (packages: number, form: SentForm) => void;
}

const MOST_PACKAGES = 1_000_000;

const NOTHING_PACKED: { packed: readonly string[]; count: string } = { packed: [], count: '' };

/** Every product is ticked once it is packed; then the packages are counted. */
export function PackingChecklist({ goods, rows, disabled, busy, onSave }: PackingChecklistProps) {
  const form = useKeptForm([accountKey('packing'), goods], NOTHING_PACKED);
  /**
   * What was sent. The form is emptied once the server has it, but it stays in sight until the list has been read
   * again.
   */
  const [sent, setSent] = useState(form.values);
  // While saving, the screen shows the values in `sent`; at all other times it shows the form.
  const { packed, count } = busy ? sent : form.values;
  // Counted over the rows, not as the length of `packed`: a kept id that is no longer in the list
  // would otherwise give something like "4 of 3".
  const ticked = rows.filter(({ line_id }) => packed.includes(line_id)).length;
  const packages = Number(typedCount(count));
  // Only a hint. With 2 and 3 listed, 6 packages bring up the text about 5 but can still be saved,
  // while fewer than 5 pass without a remark.
  const listed = rows.reduce((sum, { packQuantity }) => sum + packQuantity, 0);
  // The first row without a tick is named as what the button waits for. It comes before the number
  // of packages, which is asked for only when no such row is left.
  const unpacked = rows.find(({ line_id }) => !packed.includes(line_id));
  // Text that gives no number fails here too, since NaN is neither above nor below anything.
  const isCounted = packages >= 1 && packages <= MOST_PACKAGES;
  const save = () => {
    // Must be set along with the save: `sent` otherwise still holds the values from when the list
    // was first drawn, and those would appear as soon as `busy` is true.
    setSent(form.values);
    onSave(packages, form);
  };
  return (
    <Stack gap={3}>
      <Stack gap={1}>
        <ThemedText tone="muted">Touch each product after packing it.</ThemedText>
        <ThemedText variant="subheading">{`${ticked} of ${rows.length} products packed`}</ThemedText>
      </Stack>
      <Stack gap={2}>
        {rows.map((row) => {
          const isPacked = packed.includes(row.line_id);
          // The ticks without this row. A press on a packed row keeps just these, and a press on
          // an open one adds its id at the end, so no id is entered twice.
          const others = packed.filter((id) => id !== row.line_id);
          return (
            <GoodsToPack
              key={row.line_id}
              row={row}
              isPacked={isPacked}
              disabled={disabled}
              onPress={() => form.change({ packed: isPacked ? others : [...others, row.line_id] })}
            />
          );
        })}
      </Stack>
      <TextInput
        label="How many packages in total?"
        helperText={
          packages > listed
            ? `The list above adds up to ${listed}. Check the number of packages.`
            : 'Count the actual cartons, sacks or other packages you will hand over.'
        }
        keyboardType="number-pad"
        editable={!disabled}
        value={count}
        error={countProblem(count)}
        onChangeText={(text) => form.change({ count: text })}
      />
      <Button
        block
        disabled={disabled || rows.length === 0}
        waitsFor={
          unpacked
            ? `Pack "${unpacked.product_name}" and touch it in the list.`
            : !isCounted && 'Enter the number of packages.'
        }
        loading={busy}
        onPress={save}
      >
        Goods packed
      </Button>
    </Stack>
  );
}
