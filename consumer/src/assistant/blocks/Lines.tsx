/*
 * Draws a heading over a list of sentences with an icon before each, or nothing at all if the list
 * is empty.
 */
import { Icon, Row, Stack, statusColors, ThemedText, useTheme } from '@marevo/ui';

/** Sentences for or against something, each with its mark. */
export function Lines({ heading, lines }: { heading: string; lines: string[] }) {
  const theme = useTheme();
  if (lines.length === 0) return null;
  // The exact words of the heading choose the look: "Why this" gets a check in the success colour,
  // other headings an info icon in the warning colour. Whoever rewords it must change both places.
  const isFor = heading === 'Why this';
  const { fg } = statusColors(theme, isFor ? 'success' : 'warning');
  return (
    <Stack gap={1}>
      <ThemedText variant="label">{heading}</ThemedText>
      {lines.map((line) => (
        <Row key={line} gap={2} align="flex-start">
          <Icon name={isFor ? 'check' : 'info'} size={16} color={fg} />
          <ThemedText variant="bodySmall" style={{ flex: 1 }}>
            {line}
          </ThemedText>
        </Row>
      ))}
    </Stack>
  );
}
