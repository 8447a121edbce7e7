import { Button, Card, IntoView, Stack, ThemedText } from '@marevo/ui';

interface ComparisonCardProps {
  title: string;
  /** What to mind about it. */
  note: string;
  /** What stands beside each other, with what tells them apart. */
  rows: { id: string; name: string; facts: string[] }[];
  onClear: () => void;
}

/** A few things beside each other. It comes into view as soon as there is something to compare. */
export const ComparisonCard = ({ title, note, rows, onClear }: ComparisonCardProps) => (
  <IntoView on={rows.length}>
    <Card>
      <Stack gap={3}>
        <ThemedText variant="heading" accessibilityRole="header">
          {title}
        </ThemedText>
        <ThemedText variant="bodySmall" tone="muted">
          {note}
        </ThemedText>
        {rows.map(({ id, name, facts }) => (
          <Stack key={id} gap={1}>
            <ThemedText variant="subheading">{name}</ThemedText>
            {facts.map((fact) => (
              <ThemedText key={fact}>{fact}</ThemedText>
            ))}
          </Stack>
        ))}
        <Button block variant="secondary" onPress={onClear}>
          Clear comparison
        </Button>
      </Stack>
    </Card>
  </IntoView>
);
