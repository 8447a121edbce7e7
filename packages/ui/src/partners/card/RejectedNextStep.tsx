import { useState } from 'react';
import { messageOf } from '../../account/messageOf';
import { onboardingApi } from '../../account/onboarding/onboardingApi';
import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import { Button } from '../../controls/buttons/Button';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { TextInput } from '../../controls/inputs/TextInput';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import { isOutcomeOpen } from '../../writes/isOutcomeOpen';
import { useOneAction } from '../../writes/useOneAction';

interface RejectedNextStepProps {
  application: PartnerApplication;
  /** Reads the applications again. */
  onChange: () => unknown;
  disabled?: boolean;
  /** Runs the step as an action of the home, which then shows its progress and its failure. */
  exclusiveRun?: (name: string, action: () => Promise<void>) => Promise<void>;
  /** Follows the step within that action. */
  afterDecision?: () => Promise<void>;
}

const SHORTEST_APPEAL = 10;

/** What the applicant may do after a refusal. */
export function RejectedNextStep(props: RejectedNextStepProps) {
  const { application, onChange, disabled = false, exclusiveRun, afterDecision } = props;
  const { applicationId, decision } = application;
  const step = decision?.nextStep ?? 'NONE';
  const [text, setText] = useState('');
  /** It belongs to the step that failed. */
  const [problem, setProblem] = useState<{ step: string; text: string }>();
  const { busy, run } = useOneAction();
  const appeal = text.trim();

  const take = async (action: () => Promise<unknown>): Promise<void> => {
    if (disabled) return;
    if (exclusiveRun && afterDecision) {
      return exclusiveRun(`decision-${applicationId}`, async () => {
        await action();
        await afterDecision();
      });
    }
    await run('step', async () => {
      setProblem(undefined);
      try {
        await action();
      } catch (error) {
        setProblem({ step, text: messageOf(error) });
        // It may have been done all the same: the list tells.
        if (!isOutcomeOpen(error)) return;
      }
      await onChange();
    });
  };

  return (
    <Stack gap={3}>
      {step === 'RESUBMIT' && (
        <Button
          loading={busy}
          disabled={disabled}
          onPress={() => void take(() => onboardingApi.resubmit(applicationId))}
        >
          Correct and resubmit
        </Button>
      )}
      {step === 'APPEAL' && (
        <>
          <TextInput multiline label="Why should Marevo look again?" value={text} onChangeText={setText} />
          <Button
            loading={busy}
            disabled={disabled || appeal.length < SHORTEST_APPEAL}
            onPress={() => void take(() => onboardingApi.appeal(applicationId, appeal))}
          >
            Send appeal
          </Button>
        </>
      )}
      {step === 'APPEAL_UNDER_REVIEW' && (
        <ThemedText>Your appeal is with Marevo. You will see the decision here.</ThemedText>
      )}
      {problem?.step === step && <InlineAlert tone="alert">{problem.text}</InlineAlert>}
    </Stack>
  );
}
