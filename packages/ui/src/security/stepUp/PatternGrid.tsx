import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable } from '../../controls/Pressable';
import { ThemedText } from '../../controls/text/ThemedText';
import { useHighlight } from '../../controls/useHighlight';
import { WHITE } from '../../theme/palette';
import { useTheme } from '../../theme/ThemeProvider';

interface PatternGridProps {
  /** The names of the touched dots, in their order. */
  value: string[];
  onChange: (dots: string[]) => void;
}

const ROWS = ['123', '456', '789'];

/** How the server takes a pattern. */
export const patternSecret = (dots: string[]): string => dots.join('-');

/** Nine dots, each touched once at most; the touched ones show their place in the pattern. */
export function PatternGrid({ value, onChange }: PatternGridProps) {
  const [group] = useState({});
  return (
    <View testID="pattern-grid" style={styles.grid}>
      {ROWS.map((row) => (
        <View key={row} style={styles.row}>
          {[...row].map((name) => (
            <Dot
              key={name}
              name={name}
              group={group}
              place={value.indexOf(name) + 1}
              onPress={() => !value.includes(name) && onChange([...value, name])}
            />
          ))}
        </View>
      ))}
    </View>
  );
}

interface DotProps {
  name: string;
  /** All dots count as one control, so that quick taps on several of them are no double taps. */
  group: object;
  /** The dot's place in the pattern; 0 if it is not touched yet. */
  place: number;
  onPress: () => void;
}

function Dot({ name, group, place, onPress }: DotProps) {
  const { primaryAction, neutralBg, textMuted } = useTheme();
  const { focusRing, handlers } = useHighlight();
  const touched = place > 0;
  return (
    <Pressable
      testID={`pattern-dot-${name}`}
      accessibilityRole="button"
      accessibilityLabel={`dot ${name}`}
      aria-selected={touched}
      group={group}
      hitSlop={GAP / 2}
      onPress={onPress}
      {...handlers}
      style={[
        styles.dot,
        touched
          ? { backgroundColor: primaryAction, borderColor: primaryAction }
          : { backgroundColor: neutralBg, borderColor: textMuted },
        focusRing,
      ]}
    >
      {touched && (
        <ThemedText variant="button" style={styles.place}>
          {place}
        </ThemedText>
      )}
    </Pressable>
  );
}

const GAP = 12;

const styles = StyleSheet.create({
  grid: { gap: GAP, alignSelf: 'center' },
  row: { flexDirection: 'row', gap: GAP },
  dot: { width: 40, height: 40, borderRadius: 20, borderWidth: 1, alignItems: 'center', justifyContent: 'center' },
  place: { color: WHITE },
});
