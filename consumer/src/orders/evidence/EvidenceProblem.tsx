import { AnswerAlert, Button, Stack } from '@marevo/ui';
import type { EvidenceState } from './useEvidence';

interface EvidenceProblemProps {
  evidence: Pick<EvidenceState, 'isSending' | 'problem' | 'unsent' | 'sendAgain'>;
  /** Nothing can be sent now. */
  disabled?: boolean;
}

/** Why a photo or video has not arrived, with the way to send it again. */
export function EvidenceProblem({ evidence, disabled }: EvidenceProblemProps) {
  const { isSending, problem, unsent, sendAgain } = evidence;
  if (isSending || !(problem || unsent)) return null;
  return (
    <Stack gap={2}>
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
      {unsent && (
        <Button variant="secondary" size="sm" disabled={disabled} onPress={sendAgain}>
          {`Send this ${unsent === 'VIDEO' ? 'video' : 'photo'} again`}
        </Button>
      )}
    </Stack>
  );
}
