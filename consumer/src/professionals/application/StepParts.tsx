import { AnswerAlert, Button, TextInput } from '@marevo/ui';
import { type ComponentProps, useState } from 'react';
import { Chips } from '../Chips';
import type { ApplicationForm } from './applicationSteps';
import { FIELD_NAME } from './StartApplication';
import type { Application } from './useEditApplication';

export interface StepProps {
  application: Application;
}

interface FormFieldProps extends StepProps, Omit<ComponentProps<typeof TextInput>, 'value' | 'editable'> {
  name: Exclude<keyof ApplicationForm, 'service_districts'>;
}

export const FormField = ({ application, name, ...field }: FormFieldProps) => (
  <TextInput
    value={application.form[name] ?? ''}
    onChangeText={(typed) => application.edit({ [name]: typed })}
    editable={application.work.running !== 'save'}
    {...field}
  />
);

interface SaveStepProps extends StepProps {
  /** What is typed for a list. The user can leave the step only once it is added there, or deleted. */
  typed?: readonly string[];
  /** The name of the button that adds it. */
  addLabel?: string;
}

export function SaveStep({ application: { save, work }, typed = [], addLabel }: SaveStepProps) {
  const [isAsked, setIsAsked] = useState(false);
  const isUnadded = typed.some((text) => text.trim() !== '');
  // Once the text is added or deleted, the warning is over: it must not stand beside the next one.
  if (isAsked && !isUnadded) setIsAsked(false);
  const goOn = () => {
    if (isUnadded) setIsAsked(true);
    else void save();
  };
  return (
    <>
      <Button block disabled={work.busy} loading={work.running === 'save'} onPress={goOn}>
        Save and continue
      </Button>
      {isAsked && <AnswerAlert tone="alert">{`Tap "${addLabel}" first, or delete what you typed there.`}</AnswerAlert>}
    </>
  );
}

/** Chooses the profile that a step is about, if there are two. */
export const ProfileChooser = ({ application: { profiles, current, choose, work } }: StepProps) =>
  profiles.length > 1 && (
    <Chips
      options={profiles.map(({ partner_id }) => partner_id)}
      label={(id) =>
        `${FIELD_NAME[profiles.find(({ partner_id }) => partner_id === id)?.vertical ?? 'MOTORS']} profile`
      }
      value={current.partner_id}
      onChange={choose}
      disabled={work.busy}
    />
  );
