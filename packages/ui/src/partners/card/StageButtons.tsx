import { Button } from '../../controls/buttons/Button';
import { Stack } from '../../layout/Stack';
import type { ApplicationForm } from '../save/useApplicationForm';
import type { Stages } from './useStages';

interface StageButtonsProps {
  form: ApplicationForm;
  stages: Stages;
  /** False while the form's choices are on their way: there is nothing to save yet. */
  isReady: boolean;
  /** Names the save that leads on. */
  nextAction: string;
  /** For an application that Marevo has sent back for more information. */
  sendAgainLabel: string;
  saveLabel: string;
  testID: string;
}

/** The ways out of a stage: on, back, and away for now. */
export function StageButtons({
  form,
  stages,
  isReady,
  nextAction,
  sendAgainLabel,
  saveLabel,
  testID,
}: StageButtonsProps) {
  const { application, running, run, save, calls } = form;
  const { stage, first, last, goTo, saveAndGoTo } = stages;
  const isBusy = running !== undefined;
  return (
    <Stack gap={3}>
      {stage < last ? (
        <Button
          // A new button for each stage: otherwise the second tap of a double tap would also press it on the next
          // stage.
          key={stage}
          block
          size="lg"
          icon="arrow-right"
          loading={running === nextAction}
          disabled={isBusy || !isReady}
          onPress={() => void saveAndGoTo(stage + 1, nextAction)}
          testID={`${testID}-next`}
        >
          Save and continue
        </Button>
      ) : (
        <Button
          block
          size="lg"
          icon="send"
          loading={running === 'submit'}
          disabled={isBusy || !isReady}
          onPress={() => void run('submit', calls.submit)}
          testID="application-submit"
        >
          {application.status === 'MORE_INFORMATION_REQUIRED' ? sendAgainLabel : 'Send application'}
        </Button>
      )}
      {stage > first && (
        <Button
          block
          variant="secondary"
          icon="arrow-left"
          disabled={isBusy}
          onPress={() => goTo(stage - 1)}
          testID={`${testID}-back`}
        >
          Back
        </Button>
      )}
      <Button
        block
        variant="secondary"
        loading={running === 'save'}
        disabled={isBusy || !isReady}
        onPress={() => void run('save', save)}
        testID="application-save"
      >
        {saveLabel}
      </Button>
    </Stack>
  );
}
