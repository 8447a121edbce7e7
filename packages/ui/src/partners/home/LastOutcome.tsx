import { useState, useSyncExternalStore } from 'react';
import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { applicationWork } from '../save/ApplicationWork';

/** Beside an application whose form is gone: what its user must still know of the last action there. */
export function LastOutcome({ application }: { application: PartnerApplication }) {
  const [{ subscribe, getView }] = useState(() => applicationWork(application));
  const { error } = useSyncExternalStore(subscribe, getView).outcome;
  return error ? <AnswerAlert tone="alert">{error}</AnswerAlert> : null;
}
