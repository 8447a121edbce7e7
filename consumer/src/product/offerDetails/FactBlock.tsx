import { Stack, ThemedText } from '@marevo/ui';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

interface FactBlockProps {
  title: string;
  /** Each stands on a line of its own. Missing ones are left out. */
  lines?: readonly (string | null | undefined | false)[];
  children?: ReactNode;
  /** Say who has stated the facts, or what is not known. */
  notes?: readonly (string | null | undefined | false)[];
}

/** Some facts under a bold title. */
export function FactBlock({ title, lines = [], children, notes = [] }: FactBlockProps) {
  return (
    <Stack gap={1}>
      <ThemedText style={styles.title}>{title}</ThemedText>
      {lines.filter(Boolean).map((line, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two things may read alike
        <ThemedText key={place}>{line}</ThemedText>
      ))}
      {children}
      {notes.filter(Boolean).map((note) => (
        <ThemedText key={String(note)} variant="caption" tone="muted">
          {note}
        </ThemedText>
      ))}
    </Stack>
  );
}

const styles = StyleSheet.create({ title: { fontWeight: '700' } });
