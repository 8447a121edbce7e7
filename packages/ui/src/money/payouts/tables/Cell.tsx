import { createContext, type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemedText } from '../../../controls/text/ThemedText';

/** Whether values stand at the right edge, as they do where a table shows cards. */
export const CellsAtEnd = createContext(false);

interface CellProps {
  text?: string;
  /** Smaller texts, one below the other. Those that a condition left out are skipped. */
  notes?: (string | false | null | undefined)[];
  tone?: 'default' | 'alert';
  strong?: boolean;
  /** Names the row, and stays on the left. */
  heading?: boolean;
  /** Stands above the notes, such as a badge. */
  children?: ReactNode;
}

/** A value of a table with notes below it. */
export function Cell({ text, notes = [], tone = 'default', strong, heading = false, children }: CellProps) {
  const atEnd = useContext(CellsAtEnd) && !heading;
  const small = notes.filter(Boolean).join('\n');
  return (
    <View style={[styles.cell, atEnd && styles.atEnd]}>
      {text && (
        <ThemedText variant="bodySmall" tone={tone} style={[atEnd && styles.right, strong && styles.strong]}>
          {text}
        </ThemedText>
      )}
      {children && <View>{children}</View>}
      {small !== '' && (
        <ThemedText
          variant="caption"
          tone={tone === 'alert' ? 'alert' : 'muted'}
          selectable
          style={atEnd && styles.right}
        >
          {small}
        </ThemedText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { gap: 2, flexShrink: 1 },
  atEnd: { alignItems: 'flex-end' },
  right: { textAlign: 'right' },
  strong: { fontWeight: '700' },
});
