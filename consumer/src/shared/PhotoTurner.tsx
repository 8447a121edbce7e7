import { Button, Row, Stack, ThemedText } from '@marevo/ui';
import { type ReactNode, useState } from 'react';

interface PhotoTurnerProps {
  count: number;
  /** Draws the photo at this place, or what stands there if there are none. */
  children: (place: number) => ReactNode;
  previous?: string;
  next?: string;
}

/** One photo at a time: the next one is loaded only when somebody wants to see it. */
export function PhotoTurner({ count, children, previous = 'Previous', next = 'Next' }: PhotoTurnerProps) {
  const [turnedTo, setTurnedTo] = useState(0);
  const last = Math.max(count - 1, 0);
  const place = Math.min(turnedTo, last);
  return (
    <Stack gap={2}>
      {children(place)}
      {count > 1 && (
        <Row justify="space-between">
          <Button size="sm" variant="secondary" disabled={place === 0} onPress={() => setTurnedTo(place - 1)}>
            {previous}
          </Button>
          <ThemedText variant="caption" tone="muted">{`${place + 1} / ${count}`}</ThemedText>
          <Button size="sm" variant="secondary" disabled={place === last} onPress={() => setTurnedTo(place + 1)}>
            {next}
          </Button>
        </Row>
      )}
    </Stack>
  );
}
