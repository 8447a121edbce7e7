import type { ReactNode } from 'react';
import { Button } from '../../controls/buttons/Button';
import { Card } from '../../controls/cards/Card';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import { StepUpSheet } from './StepUpSheet';
import type { SecurityApi } from './securityApi';
import type { OpenChallenge } from './useOpenChallenge';

/** `finish(true)` sends the refused call again. */
export type RenderPrompt = (finish: (answered: boolean) => void, message: string) => ReactNode;

interface ChallengePromptProps {
  api: SecurityApi;
  open: OpenChallenge;
  renderArea?: RenderPrompt;
  renderRegister?: RenderPrompt;
}

/** What the user sees of a challenge. Without a prompt of the app's own there is only its message to read. */
export function ChallengePrompt({ api, open, renderArea, renderRegister }: ChallengePromptProps) {
  const { challenge, finish } = open;
  if (challenge.kind === 'STEP_UP') {
    return <StepUpSheet api={api} action={challenge.action} methods={challenge.methods} onDone={finish} />;
  }
  const renderOwn = challenge.kind === 'AREA' ? renderArea : renderRegister;
  if (renderOwn) return renderOwn(finish, challenge.message);
  return (
    <Card padding="lg">
      <Stack>
        <ThemedText>{challenge.message}</ThemedText>
        <Button block onPress={() => finish(false)}>
          OK
        </Button>
      </Stack>
    </Card>
  );
}
