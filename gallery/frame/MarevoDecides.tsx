/*
 * Offers buttons that act on a sandbox world from the outside: one for each decision, one that
 * reads the newest code, and one that begins again. Decisions and codes both pass through `show`,
 * which puts their outcome into a single line of text, so a new answer replaces the former one.
 */
import { Button, Row, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import type { SandboxWorld } from './openSandboxWorld';

/**
 * The keys are sent to the world as they stand; the values are only labels.
 */
const DECISIONS = { APPROVE: 'Approve', RETURN: 'Send back', REJECT: 'Reject' };

interface MarevoDecidesProps {
  world: SandboxWorld;
  onBeginAgain: () => void;
}

/** In place of the people at Marevo, who decide on what was sent, and of the phone that gets the codes. */
export function MarevoDecides({ world, onBeginAgain }: MarevoDecidesProps) {
  const [answer, setAnswer] = useState('');
  // The catch stands before the `then`, so a failure becomes text as well and is shown in the same
  // place as a success.
  const show = (coming: Promise<string>) => void coming.catch((error: Error) => error.message).then(setAnswer);
  const decide = async (decision: string) => {
    await world.pull('decide-partner-application', { decision });
    return 'Decided. Check the status.';
  };
  const readCode = async () => {
    const code = await world.newestCode();
    return code ? `The newest code is ${code}.` : 'No code was sent yet.';
  };
  return (
    <Stack gap={2}>
      <ThemedText variant="caption" tone="muted">
        Here you decide for Marevo on what was sent
      </ThemedText>
      <Row wrap gap={2}>
        {Object.entries(DECISIONS).map(([decision, label]) => (
          <Button key={decision} size="sm" variant="secondary" onPress={() => show(decide(decision))}>
            {label}
          </Button>
        ))}
        <Button size="sm" variant="secondary" onPress={() => show(readCode())}>
          Show the newest code
        </Button>
      </Row>
      {answer !== '' && <ThemedText tone="muted">{answer}</ThemedText>}
      <Row>
        <Button size="sm" variant="secondary" icon="user-plus" onPress={onBeginAgain}>
          Begin again as somebody new
        </Button>
      </Row>
    </Stack>
  );
}
