import type { PickedImage } from '@marevo/ui';
import { useRecordWork } from '@marevo/ui/writes';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';
import { sessionRevision } from '../api/clientSession';
import { failureText } from '../api/serverMessage';
import type { ProfessionalApplication } from '../records/assets/ProfessionalApplication';
import { readNow } from '../shared/readNow';
import { ownProfilesQuery } from './professionalQueries';

type Profile = ProfessionalApplication;

interface ProfileWrite {
  /** Tells which button spins, and where a failure is shown. */
  name: string;
  /** Each gets a write of its own: the ids of profiles, or what a new one is for. */
  to: readonly string[];
  /** What is sent, so that a second try is known as one. */
  what?: unknown;
  /** It goes with it: another photo is another write. */
  photo?: PickedImage;
  send: (to: string) => Promise<unknown>;
  /** Whether the profiles show it, against those before the first try. */
  isDone: (now: readonly Profile[], before: readonly Profile[], to: string) => boolean;
  isAsSeen?: (now: readonly Profile[]) => boolean;
  /** What the profiles hold then, until they are read again. */
  result?: Partial<Profile>;
}

interface Attempt {
  of: string;
  photo?: PickedImage;
  /** Those that have it. */
  done: string[];
  /** The profiles when it was first sent. */
  before?: readonly Profile[];
}

/**
 * Writes to the user's own profiles, one after another. After a failure, a second try of the same thing goes on with
 * those that are left. The key names the page.
 */
export function useProfileWrites(key: string) {
  const queries = useQueryClient();
  const { refetch } = useQuery({ ...ownProfilesQuery, enabled: false });
  const work = useRecordWork(`professional-profiles:${sessionRevision()}:${key}`);
  const last = useRef<Attempt>(undefined);

  const write = async ({
    name,
    to: all,
    what,
    photo,
    send,
    isDone,
    isAsSeen,
    result,
  }: ProfileWrite): Promise<boolean> => {
    const of = JSON.stringify([name, all, what]);
    const isRetry = last.current?.of === of && last.current.photo === photo;
    const attempt: Attempt = (isRetry && last.current) || { of, photo, done: [] };
    last.current = attempt;
    for (const to of all.filter((one) => !attempt.done.includes(one))) {
      const isWritten = await work.write({
        name,
        sends: { to, what, photo },
        send: async () => {
          attempt.before ??= queries.getQueryData(ownProfilesQuery.queryKey)?.profiles ?? [];
          return (await send(to)) ?? true;
        },
        read: () => readNow(refetch),
        // Read before the first try, they show what an earlier write has left.
        isDone: ({ profiles }) => isDone(profiles, attempt.before ?? profiles, to),
        isAsSeen: ({ profiles }) => isAsSeen?.(profiles) ?? true,
        onDone: () =>
          result &&
          queries.setQueryData(
            ownProfilesQuery.queryKey,
            (held) =>
              held && { profiles: held.profiles.map((one) => (one.partner_id === to ? { ...one, ...result } : one)) },
          ),
        messageOf: failureText,
      });
      if (!isWritten) return false;
      attempt.done.push(to);
    }
    last.current = undefined;
    return true;
  };

  return { work, write };
}

export const profileIn = (profiles: readonly Profile[], id: string): Profile | undefined =>
  profiles.find(({ partner_id }) => partner_id === id);
