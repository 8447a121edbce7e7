import { AnswerAlert, InlineAlert } from '@marevo/ui';
import type { EvidenceState } from './useEvidence';

interface EvidenceProblemProps {
  evidence: Pick<EvidenceState, 'isSending' | 'problem' | 'unsent' | 'sendAgain'>;
  /** Nothing can be sent now. */
  disabled?: boolean;
}

/** Why a photo or video has not arrived, with the way to send it again. */
export function EvidenceProblem({ evidence, disabled = false }: EvidenceProblemProps) {
  const { isSending, problem, unsent, sendAgain } = evidence;
  if (isSending || !(problem || unsent)) return null;
  const file = unsent === 'VIDEO' ? 'video' : 'photo';
  const action = unsent && !disabled ? { label: `Send this ${file} again`, onPress: sendAgain } : undefined;
  if (problem) {
    return (
      <AnswerAlert tone="alert" action={action}>
        {problem}
      </AnswerAlert>
    );
  }
  return <InlineAlert tone="warning" action={action}>{`A ${file} has not been sent.`}</InlineAlert>;
}
