/*
 * Shows what was counted of one ordered line and what is still outstanding, with a field for each
 * kind of count if a `count` is given. The fields keep no state of their own: they read and write
 * the shared count by the line's id.
 */
import { Stack, TextInput, ThemedText } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import type { BusinessReceiptLine } from '../../../records/business/orders';
import { RECEIVING_COUNTS } from './receivingCounts';
import type { Count } from './useCount';

interface ReceiptLineProps {
  line: BusinessReceiptLine;
  /** Left out if the goods can't be counted now. */
  count?: Count;
  disabled: boolean;
}

/**
 * Typed text is kept as it is and checked only on saving. With 10 outstanding, 6 good, 3 damaged
 * and 1 missing fit. With 2 missing the sum is 11, and nothing is saved. Extra goods are left out
 * of the sum.
 */
export const ReceiptLine = ({ line, count, disabled }: ReceiptLineProps) => (
  <Stack gap={2}>
    <ThemedText variant="label">{`${line.name} · ${line.quantity} ${line.unit}`}</ThemedText>
    <ThemedText variant="bodySmall" tone="muted">
      {`Good: ${line.accepted} · Missing: ${line.missing} · Damaged: ${line.damaged} · Not accepted: ${line.rejected} · Extra: ${line.excess}`}
    </ThemedText>
    <ThemedText>{`Still to count: ${line.outstanding}`}</ThemedText>
    {count && (
      <View style={styles.fields}>
        {RECEIVING_COUNTS.map(([name, label]) => (
          <View key={name} style={styles.field}>
            <TextInput
              label={label}
              accessibilityLabel={`${label}: ${line.name}`}
              inputMode="numeric"
              editable={!disabled}
              value={count.typed[line.id]?.[name] ?? ''}
              onChangeText={(text) => count.type(line.id, name, text)}
            />
          </View>
        ))}
      </View>
    )}
  </Stack>
);

/**
 * Three fields take 84% of the width plus two gaps, and a fourth would pass 100%, so the five
 * fields wrap into rows of at most three.
 */
const styles = StyleSheet.create({
  fields: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  // The fields of a row stand level, also below a label of two lines.
  field: { flexGrow: 1, flexBasis: '28%', justifyContent: 'flex-end' },
});
