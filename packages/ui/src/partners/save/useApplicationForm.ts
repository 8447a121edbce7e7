import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { FormProblem } from '../../account/FormProblem';
import { messageOf } from '../../account/messageOf';
import type { FormValues, PartnerApplication } from '../../account/onboarding/partnerApplication';
import { FIRST_TRY_ARRIVED } from '../../writes/RecordWrite';
import { isEditable } from '../applicationTables';
import { applicationWork } from './ApplicationWork';
import { applicationCalls } from './applicationCalls';
import { useAutosave } from './useAutosave';

const NOT_ADDED = 'Tap "Add payout account" first, or delete what you typed there.';

interface ApplicationFormOptions {
  application: PartnerApplication;
  /** Receives each newer record. */
  onChange: (application: PartnerApplication) => void;
  /** What the form starts from, in place of the application's data. */
  openForm?: (application: PartnerApplication) => FormValues;
  /** False while what the form needs is on its way: nothing is saved yet. */
  isReady?: boolean;
  /** What a field is told that wants to write while something else runs. */
  busyText?: string;
  /** Told when an action takes the form, and when it gives it back. */
  onWriting?: (isWriting: boolean) => void;
}

export type ApplicationForm = ReturnType<typeof useApplicationForm>;

/** The form of one application, which saves itself: its values, its newest record, and one action at a time. */
export function useApplicationForm({
  application: given,
  onChange,
  openForm,
  isReady = true,
  busyText = 'Please finish the current action first.',
  onWriting,
}: ApplicationFormOptions) {
  const [work] = useState(() => applicationWork(given, openForm));
  const [calls] = useState(() => applicationCalls(work));
  const [unadded, countUnadded] = useState(0);
  const view = useSyncExternalStore(work.subscribe, work.getView);
  const { application, values, running, isChangedElsewhere, outcome, unsentPapers } = view;

  const saveFailure = useAutosave(work, isReady && isEditable(application));

  useEffect(() => work.take(given), [work, given]);
  const publish = useEffectEvent((news: PartnerApplication) => {
    if (news.version > given.version) onChange(news);
  });
  useEffect(() => publish(application), [application]);
  useEffect(() => {
    if (unadded === 0 && work.getView().outcome.error === NOT_ADDED) work.tell({});
  }, [work, unadded]);

  const claim = <Answer>(name: string, action: () => Promise<Answer>) =>
    work.claim(
      name,
      async () => {
        onWriting?.(true);
        try {
          return await action();
        } finally {
          onWriting?.(false);
        }
      },
      busyText,
    );

  /** For a tap. Answers whether the action went through; a tap while another runs does nothing. */
  const run = async (name: string, action: () => Promise<unknown>): Promise<boolean> => {
    if (work.getView().running !== undefined) return false;
    work.tell({});
    try {
      await claim(name, action);
      const isLeft = work.isUnsaved();
      work.tell(
        isLeft && name === 'save' ? { error: FIRST_TRY_ARRIVED } : { isSaved: !isLeft && name.startsWith('save') },
      );
      return true;
    } catch (error) {
      work.tell({ error: messageOf(error) });
      return false;
    }
  };

  /** For what leads on from the fields on screen. */
  const allAdded = (action: () => Promise<unknown>) => async () => {
    if (unadded > 0) throw new FormProblem(NOT_ADDED);
    await action();
  };

  const alone =
    <Given extends unknown[], Answer>(call: (...given: Given) => Promise<Answer>) =>
    (...values: Given) =>
      claim('field', () => call(...values));

  return {
    application,
    values,
    set: work.set,
    setValues: work.setValues,
    running,
    isChangedElsewhere,
    error: outcome.error,
    /** Why the form could not save itself. */
    saveFailure,
    unsentPapers,
    /** Until the next word is typed. */
    isSaved: outcome.isSaved === true,
    clearOutcome: () => work.tell({}),
    run,
    countUnadded,
    allAdded,
    save: work.save,
    acceptAgreement: (kind: string, version: string) =>
      void run(`agreement-${kind}`, () => calls.acceptAgreement({ kind, version })),
    calls,
    /** For the contact and payout fields, which show their failures themselves. */
    fieldCalls: {
      sendCode: alone(calls.sendCode),
      verify: alone(calls.verify),
      addPayout: alone(calls.addPayout),
      removePayout: alone(calls.removePayout),
    },
    work,
  };
}
