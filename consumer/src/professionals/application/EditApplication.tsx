import { Button, failureOf, InlineAlert, LoadError } from '@marevo/ui';
import { useState } from 'react';
import { AskBeforeLeaving } from '../../shared/AskBeforeLeaving';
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
  const { step, current, taxonomy, work, back, isTouched } = application;
  // What is being typed for a list stays while the user looks at another step.
  const [service, setService] = useState(NO_SERVICE);
  const [sample, setSample] = useState(NO_SAMPLE);
  const [document, setDocument] = useState(NO_DOCUMENT);
  const isTyping = [service.name, sample.title, document.title].some((text) => text !== '');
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
      {step === 6 && <ServicesStep {...part} service={service} onChange={setService} />}
      {step === 7 && <AreasStep {...part} />}
      {step === 8 && <SamplesStep {...part} sample={sample} onChange={setSample} />}
      {step === 9 && <DocumentsStep {...part} document={document} onChange={setDocument} />}
      {step === 10 && <ReviewStep {...part} />}
      {step > FIRST_SAVED_STEP && (
        <Button
          variant="secondary"
          about={PROFESSIONAL_APPLICATION_STEPS[step - 2]}
          disabled={work.busy}
          onPress={back}
        >
          Back
        </Button>
      )}
      <FailureNote text={work.failureOf()} />
      <AskBeforeLeaving when={step < LAST_STEP && (isTouched || isTyping)} />
    </StepFrame>
  );
}
