import { Row, TextInput, ThemedText } from '@marevo/ui';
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
  const { label, param_min, param_max } = filter;
  const field = (param: string, placeholder: string, name: string) => (
    <View style={styles.field}>
      <TextInput
        accessibilityLabel={`${label} ${name}`}
        placeholder={placeholder}
        keyboardType="numeric"
        value={draft[param] ?? ''}
        onChangeText={(text) => setDraft(withValue(draft, param, text.trim()))}
      />
    </View>
  );
  return (
    <Row gap={2}>
      {param_min && (param_max ? field(param_min, 'Min.', 'minimum') : field(param_min, 'Value', 'value'))}
      {param_min && param_max && <ThemedText tone="muted">~</ThemedText>}
      {param_max && field(param_max, 'Max.', 'maximum')}
    </Row>
  );
}

const styles = StyleSheet.create({ field: { flex: 1 } });
