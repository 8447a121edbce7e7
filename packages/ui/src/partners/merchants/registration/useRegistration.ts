import { useRef, useState } from 'react';
import { FormProblem } from '../../../account/FormProblem';
import type { ApplicationFormOptions } from '../../../account/onboarding/applicationFormOptions';
import { onboardingOptionsApi } from '../../../account/onboarding/onboardingApi';
import type { PartnerApplication } from '../../../account/onboarding/partnerApplication';
import { pickPaper } from '../../card/pickPaper';
import { useFormOptions } from '../../fields/useFormOptions';
import type { SetValue } from '../../fields/useValues';
import { useApplicationForm } from '../../save/useApplicationForm';
import { restaurantOnly, string } from '../draftReaders';
import { editDraft } from '../draftRules';
import { initialDraft } from '../initialDraft';
import type { RegistrationDraft, RegistrationLocation } from '../RegistrationDraft';
import { stepOf, stepsFor } from '../registrationSteps';
import { stepProblem } from '../stepProblem';
import { withPlaceValue } from './draftEdits';

export interface MerchantRegistrationProps {
  application: PartnerApplication;
  /** Receives each newer record. */
  onChange: (application: PartnerApplication) => void;
}

/** What a step lacks. `at` differs for each refusal, even if the text is the same. */
export interface StepProblem {
  text: string;
  at: number;
}

type Edit = (now: RegistrationDraft) => RegistrationDraft;

export type Registration = ReturnType<typeof useRegistration>;

/** What the body of each step is given. */
export interface StepProps {
  registration: Registration;
  options: ApplicationFormOptions;
}

/** The registration of a merchant: a draft that saves itself, and the step that is shown of it. */
export function useRegistration({ application: given, onChange }: MerchantRegistrationProps) {
  const choices = useFormOptions(onboardingOptionsApi.merchantRegistration);
  const { options } = choices;
  const form = useApplicationForm({ application: given, onChange, openForm: initialDraft, isReady: options !== null });
  const { application, values, work, run, calls } = form;
  const draft: RegistrationDraft = values;

  /** `turns` counts the steps shown: each begins afresh. */
  const [shown, setShown] = useState({ step: stepOf(draft), turns: 0 });
  const show = (step: number) => setShown(({ turns }) => ({ step, turns: turns + 1 }));
  const [problem, setProblem] = useState<StepProblem>();
  const refusals = useRef(0);
  const refuse = (text: string) => {
    refusals.current += 1;
    setProblem({ text, at: refusals.current });
  };
  const [isInvitationOpen, setInvitationOpen] = useState(false);
  const [isNameOpen, setNameOpen] = useState(() => !string(draft.legalName).trim());

  const newest = (): RegistrationDraft => work.getView().values;
  const problemOf = (step: number) =>
    options && stepProblem(step, { draft: newest(), application: work.getView().application, options });

  const change = (edited: Edit) => work.setValues((now) => editDraft(now, edited, work.getView().application));
  const edit = (edited: Edit) => {
    change(edited);
    form.clearOutcome();
    setProblem(undefined);
  };
  const set: SetValue = (name, value) => edit((now) => ({ ...now, [name]: value }));
  const setPlace =
    (place: RegistrationLocation): SetValue =>
    (name, value) => {
      // A form fills in the only country by itself. Unlike an edit by the applicant, that must not clear the problem on
      // screen.
      const act = name === 'countryId' && !place.countryId ? change : edit;
      act((now) => withPlaceValue(now, place.key, [name, value]));
    };

  const goTo = (target: number) =>
    run('navigation', async () => {
      const { step } = shown;
      if (target > step) {
        // Saves first, since the server finds a restaurant's area from its pin.
        if (step === 3 && restaurantOnly(newest())) await work.saveIfChanged();
        const text = problemOf(step);
        if (text) {
          // The applicant can add what is missing while this saves. If it fails, `UnsavedDraft` says so.
          void work.saveIfChanged().catch(() => undefined);
          // Asks first to add what was typed, such as a payout account: most likely the step lacks just that.
          setProblem(undefined);
          return form.allAdded(async () => refuse(text))();
        }
        // Beside a place that is confirmed, the applicant may have marked another one, which would be lost.
        if (step === 3) await form.allAdded(async () => undefined)();
      }
      set('registrationStep', target);
      try {
        await work.saveIfChanged();
      } catch (error) {
        set('registrationStep', step);
        throw error;
      }
      show(target);
    });

  const submit = () =>
    run('submit', async () => {
      await work.saveIfChanged();
      for (const step of stepsFor(newest())) {
        const text = problemOf(step);
        if (!text) continue;
        show(step);
        set('registrationStep', step);
        refuse(text);
        return work.saveIfChanged();
      }
      await calls.submit();
    });

  const reload = () =>
    run('reload', async () => {
      await work.reload();
      setProblem(undefined);
      show(stepOf(newest()));
    });

  /** One account for the business and accounts of places exclude each other. */
  const chooseArrangement = (arrangement: string) =>
    run('arrangement', async () => {
      const { sharedPayoutAccounts, merchants } = work.getView().application.company ?? {};
      const ofPlaces = (merchants ?? []).flatMap((one) => one.payoutAccounts ?? []);
      const others = arrangement === 'SHARED' ? ofPlaces : (sharedPayoutAccounts ?? []);
      if (others.length > 0) {
        throw new FormProblem('Remove the existing payout accounts before changing the payout arrangement.');
      }
      set('payoutArrangement', arrangement);
    });

  const uploadDocument = (kind: string) =>
    run(`document-${kind}`, async () => {
      const photo = await pickPaper();
      if (photo) await calls.uploadDocument({ kind, dataBase64: photo.base64 });
    });

  return {
    form,
    application,
    draft,
    choices,
    ...shown,
    /** Gone once it is mended, also by an account or a paper that was added meanwhile. */
    problem: problem && problem.text === problemOf(shown.step) ? problem : undefined,
    isInvitationOpen,
    openInvitation: () => setInvitationOpen(true),
    isNameOpen,
    openName: () => setNameOpen(true),
    edit,
    set,
    setPlace,
    goTo,
    submit,
    reload,
    chooseArrangement,
    uploadDocument,
  };
}
