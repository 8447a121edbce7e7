/*
 * Shows the error boundary around a part that works until its button is pressed, once plain and
 * once with a way home. Each has its own boundary, so breaking one leaves the other standing.
 */
import { Button, ErrorBoundary, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

export function Page() {
  return (
    <>
      <Sample name="A part that breaks on a tap">
        <ErrorBoundary>
          <Breakable />
        </ErrorBoundary>
      </Sample>
      <Sample name="With a way home">
        <ErrorBoundary onHome={() => undefined}>
          <Breakable label="Break the other one" />
        </ErrorBoundary>
      </Sample>
    </>
  );
}

function Breakable({ label = 'Break it' }: { label?: string }) {
  const [broken, setBroken] = useState(false);
  // Thrown while drawing, because React boundaries don't catch errors from event handlers.
  if (broken) throw new Error('This part was broken on purpose');
  return (
    <Stack>
      <ThemedText>This part works.</ThemedText>
      <Button variant="secondary" onPress={() => setBroken(true)}>
        {label}
      </Button>
    </Stack>
  );
}
