import { Button, Card, IntoView, Stack, ThemedText } from '@marevo/ui';

interface ComparisonCardProps {
  title: string;
  /** What the user should mind when comparing. */
  note: string;
  /** The things that are compared, with the facts that tell them apart. */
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
