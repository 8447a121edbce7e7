/*
 * Renders one card for each listed elevation and one for each listed padding, leaving the other
 * setting at the component's default, so that a difference within a sample comes from a single
 * prop. Each list value also serves as React key and caption.
 */
import { Card, ThemedText } from '@marevo/ui';
import { Sample } from '../../frame/Sample';

const ELEVATIONS = ['flat', 'resting', 'raised'] as const;
const PADDINGS = ['none', 'sm', 'md', 'lg'] as const;

export function Page() {
  return (
    <>
      <Sample name="Elevation">
        {ELEVATIONS.map((elevation) => (
          <Card key={elevation} elevation={elevation}>
            <ThemedText variant="subheading">{elevation}</ThemedText>
            <ThemedText tone="muted">Twelve crates of tomatoes from Kalerwe market</ThemedText>
          </Card>
        ))}
      </Sample>
      <Sample name="Padding">
        {PADDINGS.map((padding) => (
          <Card key={padding} padding={padding}>
            <ThemedText>{padding}</ThemedText>
          </Card>
        ))}
      </Sample>
    </>
  );
}
