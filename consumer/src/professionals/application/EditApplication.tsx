/*
 * Runs the steps in which a profile is filled in, one on the screen at a time.
 * `useEditApplication` holds the step, the profiles and the running work, and each step gets all
 * of that as `application`. The forms for a service, a work sample and a document are created here
 * and passed down to the steps that use them. Leaving with something unsaved brings up a question
 * first.
 */
import { Button, failureOf, InlineAlert, LoadError } from '@marevo/ui';
import { AskBeforeLeaving } from '../../shared/AskBeforeLeaving';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { FailureNote } from '../FailureNote';
import { AreasStep } from './AreasStep';
import { FIRST_SAVED_STEP, LAST_STEP, PROFESSIONAL_APPLICATION_STEPS } from './applicationSteps';
import { ContactStep, DetailsStep } from './DetailsSteps';
import { DocumentsStep, NO_DOCUMENT } from './DocumentsStep';
import { ReviewStep } from './ReviewStep';
import { NO_SAMPLE, SamplesStep } from './SamplesStep';
import { NO_SERVICE, ServicesStep } from './ServicesStep';
import { StepFrame } from './StepFrame';
import { type EditApplicationProps, useEditApplication } from './useEditApplication';

/** Steps 4 to 10: what customers and reviewers need to know. */
export function EditApplication(props: EditApplicationProps) {
  const application = useEditApplication(props);
  // `step` counts from 1, but the list of step names from 0. At step 5 the Back button is
  // therefore about entry 3, which is the fourth step.
  const { step, current, taxonomy, work, back, isTouched, forgetTyped } = application;
  // What is being typed for a list stays until it is saved there, also while the user looks at another step.
  const of = props.ids.join();
  // The name holds the ids of the edited profiles: for "a" and "b" it is "service a,b". Another
  // set of profiles gets other names, and so does each of the three forms.
  const service = useCustomerForm(`service ${of}`, NO_SERVICE);
  const sample = useCustomerForm(`work sample ${of}`, NO_SAMPLE);
  const document = useCustomerForm(`document ${of}`, NO_DOCUMENT);
  // What counts as unsaved typing. The document's kind is left out because it starts as 'IDENTITY'
  // and would make the question appear even if nothing was typed.
  const typed = [service.values.name, sample.values.title, document.values.title, document.values.photo];
  // Drops what was typed in the application's own fields and in the three list forms. It has to
  // cover all that makes `AskBeforeLeaving` ask.
  const leave = () => {
    forgetTyped();
    for (const form of [service, sample, document]) form.clear();
  };
  const part = { application };
  return (
    <StepFrame
      step={step}
      notice={
        current.state === 'INFO_REQUIRED' && (
          <InlineAlert tone="warning">{`Marevo needs more: ${current.info_requested_note ?? ''}`}</InlineAlert>
        )
      }
    >
      {taxonomy.isError && <LoadError compact {...failureOf(taxonomy)} />}
      {step === 4 && <ContactStep {...part} />}
      {step === 5 && <DetailsStep {...part} />}
      {step === 6 && <ServicesStep {...part} service={service} />}
      {step === 7 && <AreasStep {...part} />}
      {step === 8 && <SamplesStep {...part} sample={sample} />}
      {step === 9 && <DocumentsStep {...part} document={document} />}
      {step === 10 && <ReviewStep {...part} />}
      {step > FIRST_SAVED_STEP && (
        <Button
          block
          variant="secondary"
          about={PROFESSIONAL_APPLICATION_STEPS[step - 2]}
          disabled={work.busy}
          onPress={back}
        >
          Back
        </Button>
      )}
      <FailureNote text={work.failureOf()} />
      <AskBeforeLeaving when={step < LAST_STEP && !work.busy && (isTouched || typed.some(Boolean))} onLeave={leave} />
    </StepFrame>
  );
}
