/*
 * Draws the inputs for a range filter and writes what is typed straight into the draft, under the
 * filter's own parameter names. It keeps no state, so the draft passed in is what the fields show.
 */
import { AmountInput, Row, TextInput, ThemedText, TOKENS } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import type { FilterDefinition, FilterValues } from '../../records/discovery/filterDefinition';
import { withValue } from './filterValues';

interface BoundFieldsProps {
  filter: FilterDefinition;
  draft: FilterValues;
  setDraft: (draft: FilterValues) => void;
}

/** The bounds of a range. A range with a lower bound alone asks for one value. */
export function BoundFields({ filter, draft, setDraft }: BoundFieldsProps) {
  const { key, label, param_min, param_max } = filter;
  // Builds one input for one parameter. A price goes through AmountInput in cents, while other
  // ranges are plain text with outer spaces removed.
  const field = (param: string, placeholder: string, name: string) => {
    const shared = { accessibilityLabel: `${label} ${name}`, placeholder, value: draft[param] ?? '' };
    const set = (text: string) => setDraft(withValue(draft, param, text));
    return (
      <View style={styles.field}>
        {key === 'price' ? (
          <AmountInput cents {...shared} helperText="" onChange={set} />
        ) : (
          <TextInput {...shared} keyboardType="numeric" onChangeText={(text) => set(text.trim())} />
        )}
      </View>
    );
  };
  return (
    <Row gap={2} align="flex-start">
      {param_min && (param_max ? field(param_min, 'Min.', 'minimum') : field(param_min, 'Value', 'value'))}
      {param_min && param_max && (
        <ThemedText tone="muted" style={styles.between}>
          ~
        </ThemedText>
      )}
      {param_max && field(param_max, 'Max.', 'maximum')}
    </Row>
  );
}

/**
 * The row aligns its children at the top, so this line height is what brings the "~" down towards
 * the middle of the fields.
 */
const styles = StyleSheet.create({ field: { flex: 1 }, between: { lineHeight: TOKENS.touchTarget } });
