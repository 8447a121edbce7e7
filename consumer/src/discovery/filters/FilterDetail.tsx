/*
 * Shows the input that suits one filter's type: bounds for a range, a text field for free text,
 * and a list of options otherwise. Each change produces a new draft through the helpers of
 * filterValues and goes to `setDraft` at once, so there is nothing to save on leaving.
 */
import { Pressable, TextInput, ThemedText, TOKENS } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet } from 'react-native';
import type { FilterDefinition, FilterValues } from '../../records/discovery/filterDefinition';
import { BoundFields } from './BoundFields';
import { chosenOptions, textFilterLength, withOptionPressed, withValue } from './filterValues';

interface FilterDetailProps {
  filter: FilterDefinition;
  draft: FilterValues;
  setDraft: (draft: FilterValues) => void;
}

/** All choices of one filter. */
export function FilterDetail(props: FilterDetailProps) {
  const { filter, draft, setDraft } = props;
  const { type, label, unit, param } = filter;
  if (type === 'RANGE') {
    return (
      <>
        <ThemedText variant="subheading">{unit ? `${label} (${unit})` : label}</ThemedText>
        <BoundFields {...props} />
      </>
    );
  }
  // A text filter without a parameter name also ends up here, where `key` stands in for the name.
  if (type !== 'TEXT' || !param) return <Options {...props} />;
  // Attribute parameters ask for the exact wording: `attr.model` labelled "Model" shows "Enter
  // exact model", any other parameter just "Enter model".
  const hint = param.startsWith('attr.') ? 'Enter exact' : 'Enter';
  return (
    <TextInput
      label={label}
      placeholder={`${hint} ${label.toLowerCase()}`}
      maxLength={textFilterLength(param)}
      value={draft[param] ?? ''}
      onChangeText={(text) => setDraft(withValue(draft, param, text))}
    />
  );
}

function Options({ filter, draft, setDraft }: FilterDetailProps) {
  // Reading and writing must use the same `param`, including the fallback to `key`, or a pressed
  // option would not show as chosen.
  const { type, key, param = key, options } = filter;
  // An empty list means no restriction, which is what marks "All". Pressing "All" sets the value
  // to undefined.
  const chosen = chosenOptions(draft, { type, param });
  // Only OPTIONS is announced as a multiple choice. "All" stays a radio button in either case,
  // because it replaces the other choices instead of joining them.
  const role = type === 'OPTIONS' ? 'checkbox' : 'radio';
  return (
    <>
      <OptionRow
        label="All"
        mark={chosen.length === 0 ? '✓' : ''}
        role="radio"
        isChosen={chosen.length === 0}
        onPress={() => setDraft(withValue(draft, param, undefined))}
      />
      {options?.map(({ value, label, count }) => {
        const isChosen = chosen.includes(value);
        return (
          <OptionRow
            key={value}
            label={label}
            count={count}
            mark={isChosen ? '☑' : '□'}
            role={role}
            isChosen={isChosen}
            onPress={() => setDraft(withOptionPressed(draft, { type, param }, value))}
          />
        );
      })}
    </>
  );
}

interface OptionRowProps {
  label: string;
  /**
   * Zero is displayed as well; the number is left out only when the count is missing.
   */
  count?: number;
  mark: string;
  role: 'checkbox' | 'radio';
  isChosen: boolean;
  onPress: () => void;
}

function OptionRow({ label, count, mark, role, isChosen, onPress }: OptionRowProps) {
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      accessibilityRole={role}
      accessibilityLabel={label}
      aria-checked={isChosen}
      onPress={onPress}
      {...handlers}
      style={[styles.option, focusRing]}
    >
      <ThemedText style={styles.mark}>{mark}</ThemedText>
      <ThemedText style={styles.label}>{label}</ThemedText>
      {count != null && <ThemedText tone="muted">{count}</ThemedText>}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  option: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: TOKENS.touchTarget },
  mark: { width: 22, textAlign: 'center' },
  label: { flex: 1 },
});
