import { useState } from 'react';
import { messageOf } from '../../account/messageOf';
import { onboardingApi } from '../../account/onboarding/onboardingApi';
import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import { Button } from '../../controls/buttons/Button';
import { TextInput } from '../../controls/inputs/TextInput';
import { ThemedText } from '../../controls/text/ThemedText';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { Stack } from '../../layout/Stack';
import { arrivedAnyway } from '../../writes/arrivedAnyway';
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
  const [problem, setProblem] = useState<string>();
  const { busy, run } = useOneAction();
  const appeal = text.trim();

  /** The step has been taken if the application has moved on: its answer was lost, or the list on screen is old. */
  const hasMoved = async () => {
    const now = (await onboardingApi.mine()).find((one) => one.applicationId === applicationId);
    return now !== undefined && (now.status !== 'REJECTED' || now.decision?.nextStep !== step);
  };
  const take = async (call: () => Promise<unknown>): Promise<void> => {
    if (disabled) return;
    const action = () => call().catch((error) => arrivedAnyway(error, hasMoved, () => true));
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
        return setProblem(messageOf(error));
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
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
    </Stack>
  );
}
