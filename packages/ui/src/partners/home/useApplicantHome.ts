import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { accountApi } from '../../account/accountApi';
import { accountKitConfig, deviceInfo } from '../../account/accountKitConfig';
import { FormProblem } from '../../account/FormProblem';
import { messageOf } from '../../account/messageOf';
import { onboardingApi } from '../../account/onboarding/onboardingApi';
import type { FormValues, PartnerApplication } from '../../account/onboarding/partnerApplication';
import { settledReferral } from '../../account/referral/referral';
import { perSignIn } from '../../writes/perSignIn';
import { WriteRunner } from '../../writes/records/WriteRunner';
import { useIsMounted } from '../../writes/useIsMounted';
import { useOneAction } from '../../writes/useOneAction';
import { isEditable } from '../applicationTables';
import type { ApplicantHomeProps } from './ApplicantHomeProps';
import { withOne, withRead } from './newestApplications';

/** Remembers a start that got no answer, until the list has shown what became of it. */
const starts = perSignIn(() => new WriteRunner());

interface HomeProblem {
  text: string;
  /** The user has asked for this action, and waits for its outcome. The home also checks by itself. */
  isAsked: boolean;
}

export type ApplicantHome = ReturnType<typeof useApplicantHome>;

/**
 * The applications of the signed-in person, and whether they may enter the app meanwhile. One action runs at a time;
 * what comes up beside it, such as a check of the timer, is dropped. `readBeside` reads what a home shows beside the
 * applications; it never fails.
 */
export function useApplicantHome(
  { onApproved, onApplicationsChecked }: Partial<ApplicantHomeProps>,
  readBeside?: () => Promise<void>,
) {
  const [applications, setApplications] = useState<PartnerApplication[]>();
  const [problem, setProblem] = useState<HomeProblem>();
  const { running, run, runNext } = useOneAction();
  const { held, isHeld, hold } = useHold();
  const isMounted = useIsMounted();

  /** Runs an action of the home; its failure stands in `problem`. */
  const act = async (name: string, action: () => Promise<void>, { isAsked = true, inTurn = false } = {}) => {
    await (inTurn ? runNext : run)(name, async () => {
      if (isHeld()) return;
      if (isAsked) setProblem(undefined);
      try {
        await action();
        setProblem(undefined);
      } catch (error) {
        if (isMounted()) setProblem({ text: messageOf(error), isAsked });
      }
    });
  };

  /** Takes a newer record of an application, such as from its card, or a new application. */
  const replace = (application: PartnerApplication) => setApplications((known = []) => withOne(known, application));

  const readApplications = async (): Promise<PartnerApplication[]> => {
    const mine = await onboardingApi.mine();
    setApplications((known = []) => withRead(known, mine));
    return mine;
  };

  /** Checks whether the account may enter the app. Also for actions that end with this check. */
  const readApproval = async (): Promise<void> => {
    const session = await accountApi.appSession(deviceInfo());
    if (!isMounted()) return;
    if (!session.upgraded) {
      await Promise.all([readApplications(), readBeside?.()]);
      if (isMounted()) onApplicationsChecked?.();
      return;
    }
    hold('over');
    const isTaken = session.actor.type === accountKitConfig().app && (await onApproved?.(session)) !== false;
    if (!isTaken) throw new FormProblem('Could not open your account. Sign out and sign in again.');
  };

  /** A start whose answer was lost may have made the application: the list is read before another one begins. */
  const start = (kind: string, data: FormValues = {}) =>
    act(startName(kind, data), async () => {
      const held = (applications ?? []).map(({ applicationId }) => applicationId);
      const isIt = (one: PartnerApplication) =>
        one.kind === kind.toUpperCase() &&
        (one.data.ownershipType ?? '') === (data.ownershipType ?? '') &&
        isEditable(one) &&
        !held.includes(one.applicationId);
      await starts('').run({
        name: 'start',
        sends: [kind, data],
        send: async () => {
          const { code } = await settledReferral();
          const isInvited = code && !data.referralCode;
          const started = await onboardingApi.start(kind, isInvited ? { ...data, referralCode: code } : data);
          replace(started);
          return started;
        },
        read: readApplications,
        isDone: (mine) => mine.some(isIt) || 'unknown',
      });
    });

  const check = () => act('check', readApproval);
  /** The check that the home makes by itself. */
  const recheck = () => act('check', readApproval, { isAsked: false });

  const checkFirst = useEffectEvent(recheck);
  useEffect(() => {
    void checkFirst();
  }, []);

  return {
    applications,
    problem,
    running,
    /** No action can begin now. */
    isBusy: running !== undefined || held !== undefined,
    /** The account is in the app, or could not be let in: only signing out is left. */
    isOver: held === 'over',
    act,
    check,
    recheck,
    /** Checks after a change that the answer must show: waits for its turn instead of being dropped. */
    checkNext: () => act('check', readApproval, { inTurn: true }),
    readApproval,
    start,
    replace,
    /** Told when a card begins and ends a write: the home holds back its own work meanwhile. */
    holdForWriting: (isWriting: boolean) => hold(isWriting ? 'writing' : undefined),
  };
}

/** Names the start for `running`, so that the tapped choice shows it. */
export const startName = (kind: string, { ownershipType }: FormValues = {}) => `start-${ownershipType ?? kind}`;

type Hold = 'writing' | 'over';

/** Why no action may begin. `isHeld` knows it at once, not only after the next redraw. */
function useHold() {
  const [held, setHeld] = useState<Hold>();
  const now = useRef<Hold>(undefined);
  const hold = (why: Hold | undefined) => {
    if (now.current === 'over') return;
    now.current = why;
    setHeld(why);
  };
  return { held, hold, isHeld: () => now.current !== undefined };
}
