import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { FormProblem } from '../../account/FormProblem';
import { messageOf } from '../../account/messageOf';
import type { FormValues, PartnerApplication } from '../../account/onboarding/partnerApplication';
import { FIRST_TRY_ARRIVED } from '../../writes/records/RecordWrite';
import { isEditable } from '../applicationTables';
import type { Unadded } from '../fields/unadded';
import { applicationWork } from './ApplicationWork';
import { applicationCalls } from './applicationCalls';
import { useAutosave } from './useAutosave';

interface ApplicationFormOptions {
  application: PartnerApplication;
  /** Receives each newer record. */
  onChange: (application: PartnerApplication) => void;
  /** What the form starts from, in place of the application's data. */
  openForm?: (application: PartnerApplication) => FormValues;
  /** False while what the form needs is on its way: nothing is saved yet. */
  isReady?: boolean;
  /** The refusal for a field that wants to write while something else runs. */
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
  const [[unadded], setUnadded] = useState<Unadded>([]);
  const view = useSyncExternalStore(work.subscribe, work.getView);
  const { application, values, running, isChangedElsewhere, outcome, unsentPapers } = view;

  const saveFailure = useAutosave(work, isReady && isEditable(application));

  useEffect(() => work.take(given), [work, given]);
  const publish = useEffectEvent((news: PartnerApplication) => {
    if (news.version > given.version) onChange(news);
  });
  useEffect(() => publish(application), [application]);
  useEffect(() => {
    // "Saved." goes with what is typed next, also where that has a button of its own.
    if (unadded && work.getView().outcome.isSaved) work.tell({});
    // Takes back the advice to add what was typed, once that is added or deleted.
    return () => {
      if (unadded && work.getView().outcome.error === unadded) work.tell({});
    };
  }, [work, unadded]);
  /** What a tap on "Save" has left out, in words. People type on while the form is being saved. */
  const leftOut = useEffectEvent(() => (work.isUnsaved() ? FIRST_TRY_ARRIVED : unadded));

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

  /** Runs an action for a tap, and returns whether it went through. A tap while another action runs does nothing. */
  const run = async (name: string, action: () => Promise<unknown>): Promise<boolean> => {
    if (work.getView().running !== undefined) return false;
    work.tell({});
    try {
      await claim(name, action);
      const error = name === 'save' ? leftOut() : undefined;
      work.tell(error ? { error } : { isSaved: !work.isUnsaved() && name.startsWith('save') });
      return true;
    } catch (error) {
      work.tell({ error: messageOf(error) });
      return false;
    }
  };

  /** For actions that lead on from the fields on screen: what was typed there has to be added first. */
  const allAdded = (action: () => Promise<unknown>) => async () => {
    if (unadded) throw new FormProblem(unadded);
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
    /** The last save went through, and nothing was typed since. */
    isSaved: outcome.isSaved === true,
    clearOutcome: () => work.tell({}),
    run,
    setUnadded,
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
