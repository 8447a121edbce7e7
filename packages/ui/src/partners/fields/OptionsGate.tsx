import type { ReactNode } from 'react';
import type { ApplicationFormOptions } from '../../account/onboarding/applicationFormOptions';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { Skeleton } from '../../states/Skeleton';

interface OptionsGateProps {
  options: ApplicationFormOptions | null;
  error: string | null;
  /** Loads the choices again. Left out if the form has a button of its own for that. */
  retry?: () => void;
  children: (options: ApplicationFormOptions) => ReactNode;
}

/** Shows a form when its choices are there. */
export function OptionsGate({ options, error, retry, children }: OptionsGateProps) {
  if (error !== null) {
    return (
      <InlineAlert tone="alert" action={retry && { label: 'Try again', onPress: retry }}>
        Could not load the form choices: {error}
      </InlineAlert>
    );
  }
  return options ? children(options) : <Skeleton height={140} />;
}
