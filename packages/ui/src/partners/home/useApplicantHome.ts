import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { accountApi } from '../../account/accountApi';
import { accountKitConfig, deviceInfo } from '../../account/accountKitConfig';
import { FormProblem } from '../../account/FormProblem';
import { messageOf } from '../../account/messageOf';
import { onboardingApi } from '../../account/onboarding/onboardingApi';
import type { FormValues, PartnerApplication } from '../../account/onboarding/partnerApplication';
import { settledReferral } from '../../account/referral/referral';
import type { SessionRecord } from '../../account/sessionRecord';
import { arrivedAnyway } from '../../writes/arrivedAnyway';
import { useIsOpen } from '../../writes/useIsOpen';
import { useOneAction } from '../../writes/useOneAction';
import { isEditable } from '../applicationTables';

/** What the host app gives its applicant home. */
export interface ApplicantHomeProps {
  onOpenSecurity: () => void;
  onSignOut: () => void;
  /** Lets the account into the app. Answers false when the app could not take the session. */
  onApproved: (session: AppSessionAnswer) => unknown;
  /** Of the host, below the title. */
  header?: ReactNode;
  onApplicationsChecked?: () => void;
}

export type AppSessionAnswer = { upgraded: true } & SessionRecord;

/**
 * The applications of the signed-in person, and whether they may enter the app meanwhile. One action runs at a time;
 * what comes up beside it, such as a check of the timer, is dropped.
 */
export function useApplicantHome({ onApproved, onApplicationsChecked }: Partial<ApplicantHomeProps>) {
  const [applications, setApplications] = useState<PartnerApplication[]>();
  const [error, setError] = useState<string>();
  const { running, run } = useOneAction();
  const isOpen = useIsOpen();
  const isUpgraded = useRef(false);
  /** A start had no answer, and the list could not be read since. */
  const isStartUnclear = useRef(false);

  /** Runs an action of the home; its failure stands in `error`. */
  const act = async (name: string, action: () => Promise<void>): Promise<void> => {
    if (isUpgraded.current) return;
    await run(name, async () => {
      setError(undefined);
      try {
        await action();
      } catch (failure) {
        if (isOpen()) setError(messageOf(failure));
      }
    });
  };

  const readApplications = async (): Promise<PartnerApplication[]> => {
    const mine = await onboardingApi.mine();
    isStartUnclear.current = false;
    setApplications((known) => mine.map((one) => newer(one, known)));
    return mine;
  };

  /** The check itself, for an action that ends with one. */
  const readApproval = async (): Promise<void> => {
    const session = await accountApi.appSession(deviceInfo());
    if (!isOpen()) return;
    if (!session.upgraded) {
      await readApplications();
      if (isOpen()) onApplicationsChecked?.();
      return;
    }
    isUpgraded.current = true;
    const isTaken = session.actor.type === accountKitConfig().app && onApproved?.(session) !== false;
    if (!isTaken) throw new FormProblem('Could not open your account. Sign out and sign in again.');
  };
  const check = () => act('check', readApproval);

  /** Puts a newer record in its place, or a new one first. */
  const replace = (application: PartnerApplication) =>
    setApplications((known = []) =>
      known.some((one) => isOne(one, application))
        ? known.map((one) => (isOne(one, application) ? newer(application, [one]) : one))
        : [application, ...known],
    );

  /** A start whose answer was lost may have made the application: another one begins only when the list was read. */
  const start = (kind: string, data: FormValues = {}) =>
    act('start', async () => {
      const isNew = (one: PartnerApplication) =>
        one.kind === kind.toUpperCase() && isEditable(one) && !applications?.some((known) => isOne(known, one));
      const find = async () => (await readApplications()).find(isNew);
      if (isStartUnclear.current && (await find())) return;

      const { code } = await settledReferral();
      isStartUnclear.current = true;
      const started = await onboardingApi
        .start(kind, code && !data.referralCode ? { ...data, referralCode: code } : data)
        .catch((failure) => arrivedAnyway(failure, find));
      isStartUnclear.current = false;
      replace(started);
    });

  const checkFirst = useEffectEvent(check);
  useEffect(() => {
    void checkFirst();
  }, []);

  return { applications, error, running, act, check, readApproval, start, replace };
}

const isOne = (one: PartnerApplication, other: PartnerApplication) => one.applicationId === other.applicationId;

/** The record, or the one that is known of the same application if that has a higher version. */
function newer(application: PartnerApplication, known: readonly PartnerApplication[] = []): PartnerApplication {
  const held = known.find((one) => isOne(one, application));
  return held && held.version > application.version ? held : application;
}
