import { Button, InlineAlert, IntoView, Stack } from '@marevo/ui';
import { Muted } from '../Muted';
import { followCaseText } from './followCaseText';
import type { SupportTurn } from './SupportTalk';
import { SupportTurns } from './SupportTurns';

interface SupportSentProps {
  turns: readonly SupportTurn[];
  notice: string;
  caseId?: string | null;
  onOpenCase?: (caseId: string) => void;
}

/** A person has the matter now. */
export const SupportSent = ({ turns, notice, caseId, onOpenCase }: SupportSentProps) => (
  <Stack gap={3}>
    <SupportTurns turns={turns} />
    <IntoView>
      <Stack gap={3}>
        <InlineAlert tone="success">{notice}</InlineAlert>
        <Muted text={followCaseText()} />
        {caseId && onOpenCase ? (
          <Button variant="secondary" onPress={() => onOpenCase(caseId)}>
            Open my support case
          </Button>
        ) : null}
      </Stack>
    </IntoView>
  </Stack>
);
