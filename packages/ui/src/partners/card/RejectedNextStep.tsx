import { useState } from 'react';
import { FormProblem } from '../../account/FormProblem';
import { messageOf } from '../../account/messageOf';
import { onboardingApi } from '../../account/onboarding/onboardingApi';
import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import { Button } from '../../controls/buttons/Button';
import { TextInput } from '../../controls/inputs/TextInput';
import { ThemedText } from '../../controls/text/ThemedText';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { Stack } from '../../layout/Stack';
import { useKeptForm } from '../../writes/forms/useKeptForm';
import { perSignIn } from '../../writes/perSignIn';
import { FIRST_TRY_ARRIVED } from '../../writes/records/RecordWrite';
import { WriteRunner } from '../../writes/records/WriteRunner';
import { useOneAction } from '../../writes/useOneAction';

interface RejectedNextStepProps {
  application: PartnerApplication;
  /** Reads the applications again. */
  onChange: () => unknown;
  disabled?: boolean;
  /** Runs the step as an action of the home, which then shows its progress and its failure. */
  exclusiveRun?: (name: string, action: () => Promise<void>) => Promise<void>;
  /** Called after the step, within that action and in place of `onChange`. */
  afterDecision?: () => Promise<void>;
}

const SHORTEST_APPEAL = 10;

/** Remembers the step that got no answer, for each application. */
const steps = perSignIn(() => new WriteRunner());

/** What the applicant may do after a refusal. */
export function RejectedNextStep(props: RejectedNextStepProps) {
  const { application, onChange, disabled = false, exclusiveRun, afterDecision } = props;
  const { applicationId, decision } = application;
  const step = decision?.nextStep ?? 'NONE';
  const form = useKeptForm(['appeal', applicationId], { text: '' });
  const [problem, setProblem] = useState<string>();
  const { busy, run } = useOneAction();
  const appeal = form.values.text.trim();

  /** Sends the step, unless an earlier try without an answer has arrived. Afterwards, the applications are read again. */
  const send = async (call: () => Promise<unknown>, words?: string) => {
    let hasMoved = false;
    let hasNewWords: boolean | undefined;
    const follow = afterDecision ?? onChange;
    try {
      ({ hasNewWords } = await steps(applicationId).run({
        name: step,
        sends: words,
        form,
        send: call,
        read: async () => {
          const now = (await onboardingApi.mine()).find((one) => one.applicationId === applicationId);
          hasMoved = now !== undefined && (now.status !== 'REJECTED' || now.decision?.nextStep !== step);
          return hasMoved;
        },
        isDone: (isMoved) => isMoved,
        isFinal: true,
      }));
    } catch (error) {
      // The application has changed since the list on screen was read.
      if (hasMoved) await follow();
      throw error;
    }
    await follow();
    if (hasNewWords) throw new FormProblem(FIRST_TRY_ARRIVED);
  };
  /** A tap on the button of the step. If the home doesn't run it (`exclusiveRun`), a failure is shown here. */
  const take = (call: () => Promise<unknown>, words?: string) =>
    run('step', async () => {
      if (disabled) return;
      setProblem(undefined);
      const action = () => send(call, words);
      if (exclusiveRun) await exclusiveRun(`decision-${applicationId}`, action);
      else await action().catch((error) => setProblem(messageOf(error)));
    });

  return (
    <Stack gap={3} evenButtons>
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
          <TextInput
            multiline
            label="Why should Marevo look again?"
            value={form.values.text}
            onChangeText={(text) => form.change({ text })}
          />
          <Button
            loading={busy}
            disabled={disabled || appeal.length < SHORTEST_APPEAL}
            onPress={() => void take(() => onboardingApi.appeal(applicationId, appeal), appeal)}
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
