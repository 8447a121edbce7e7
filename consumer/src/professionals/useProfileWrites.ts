import { perSignIn, type RecordWrite, type SentForm } from '@marevo/ui/writes';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import type { changeProfile } from '../api/calls/professionalProfiles';
import { accountKey } from '../api/clientSession';
import type { ProfessionalApplication } from '../records/assets/ProfessionalApplication';
import { useCustomerWrites } from '../shared/useCustomerWrites';
import { ownProfilesQuery } from './professionalQueries';

type Profile = ProfessionalApplication;
type Write = RecordWrite<{ profiles: Profile[] }, unknown>;

interface ProfileWrite<Answer> extends Pick<Write, 'name' | 'sends' | 'isFinal' | 'isDecided' | 'form'> {
  /** The ids of profiles or, for new ones, their fields. Each gets a write of its own. */
  to: readonly string[];
  send: (to: string) => Promise<Answer | null | undefined>;
  /** Whether the profiles show the change, compared with those before the first try. */
  isDone: (now: readonly Profile[], before: readonly Profile[], to: string) => boolean | 'unknown';
  isAsSeen?: (now: readonly Profile[]) => boolean;
  /** Called for each profile that has got the change. */
  onArrived?: (to: string, answer?: Answer) => void;
  /** Called once all profiles have got it, if nothing was typed since. */
  close?: () => void;
  /** What the profiles hold after the change, until they are read again. */
  result?: Partial<Profile>;
}

/** The profiles that have got what a page sent last: a second try goes on with the others. */
const arrivals = perSignIn(() => ({ of: '', to: [] as string[] }));

/** Writes to the user's own profiles, one after another. The key names the page. */
export function useProfileWrites(key: string) {
  const queries = useQueryClient();
  const query = useQuery({ ...ownProfilesQuery, enabled: false });
  const { write: writeOne, ...work } = useCustomerWrites({
    record: `professional profiles ${key}`,
    query,
    failureText: 'Something went wrong. Try again.',
  });

  const write = async <Answer>(change: ProfileWrite<Answer>): Promise<boolean> => {
    const { name, to: all, sends, isFinal, isDecided, form, send, isDone, isAsSeen, onArrived, close, result } = change;
    const arrived = arrivals(accountKey(key));
    const of = JSON.stringify([name, all, sends]);
    if (arrived.of !== of) Object.assign(arrived, { of, to: [] });
    const isLast = () => arrived.to.length >= all.length - 1;
    const noted = form && notedForAll(form, isLast);
    for (const to of all.filter((one) => !arrived.to.includes(one))) {
      let before = query.data?.profiles ?? [];
      const isWritten = await writeOne({
        name,
        sends: [to, sends],
        isFinal,
        isDecided,
        form: noted,
        send: ({ now }) => {
          if (now) before = now.profiles;
          return send(to);
        },
        isDone: ({ profiles }) => isDone(profiles, before, to),
        changedText: 'Your profile has changed meanwhile. Check it, then try again.',
        isAsSeen: isAsSeen && (({ profiles }) => isAsSeen(profiles)),
        onDone: (answer) => {
          arrived.to.push(to);
          if (result) queries.setQueryData(ownProfilesQuery.queryKey, (held) => held && withResult(held, to, result));
          onArrived?.(to, answer);
          if (arrived.to.length < all.length) return;
          Object.assign(arrived, { of: '', to: [] });
        },
        close: () => arrived.of === '' && close?.(),
      });
      if (!isWritten) return false;
    }
    return true;
  };

  return { work, write };
}

/** One tap sends several writes: the form is noted once, and emptied with the last of them. */
function notedForAll(form: SentForm, isLast: () => boolean): SentForm {
  const given: (() => void)[] = [];
  const words = form.note(() => {
    for (const giveUp of given) giveUp();
  });
  return {
    note: (onGiveUp) => {
      given.push(onGiveUp);
      return { arrive: () => !isLast() || words.arrive() };
    },
  };
}

const withResult = ({ profiles }: { profiles: Profile[] }, to: string, result: Partial<Profile>) => ({
  profiles: profiles.map((one) => (one.partner_id === to ? { ...one, ...result } : one)),
});

export const profileIn = (profiles: readonly Profile[], id: string): Profile | undefined =>
  profiles.find(({ partner_id }) => partner_id === id);

/** Whether a profile holds all that was sent. What was left out was not sent. */
export const holdsChanges = (profile: Profile | undefined, changes: Parameters<typeof changeProfile>[1]): boolean =>
  !!profile &&
  Object.entries(changes).every(
    ([field, sent]) => sent === undefined || textOf(profile[field as keyof Profile]) === textOf(sent),
  );

/** The server may return a number for a text, and null for an empty one. */
const textOf = (value: unknown) => (Array.isArray(value) ? JSON.stringify(value) : String(value ?? '').trim());
