import { useState, useSyncExternalStore } from 'react';
import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { applicationWork } from '../save/ApplicationWork';

/** Shown beside an application whose form is gone: why the last action there failed. */
export function LastOutcome({ application }: { application: PartnerApplication }) {
  const [{ subscribe, getView }] = useState(() => applicationWork(application));
  const { error } = useSyncExternalStore(subscribe, getView).outcome;
  return error ? <AnswerAlert tone="alert">{error}</AnswerAlert> : null;
}
