import { useState } from 'react';
import type { ApplicationForm } from '../save/useApplicationForm';

export type Stages = ReturnType<typeof useStages>;

/** The stage that a form shows. It goes on only when all that was typed is added and saved. */
export function useStages(form: ApplicationForm, first: number, last: number) {
  const [shown, setShown] = useState({ stage: first, isMoved: false });
  const show = (stage: number) => setShown({ stage, isMoved: true });
  return {
    ...shown,
    first,
    last,
    /** Shows another stage without saving. */
    goTo: (stage: number) => {
      form.clearOutcome();
      show(stage);
    },
    saveAndGoTo: async (stage: number, action: string) => {
      if (await form.run(action, form.allAdded(form.save))) show(stage);
    },
  };
}
