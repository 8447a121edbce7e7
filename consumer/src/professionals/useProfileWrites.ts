import { useRecordWork } from '@marevo/ui/writes';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';
import { sessionRevision } from '../api/clientSession';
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
  send: (to: string) => Promise<unknown>;
  /** Whether the profiles show it, against those before the first try. */
  isDone: (now: readonly Profile[], before: readonly Profile[], to: string) => boolean;
  isAsSeen?: (now: readonly Profile[]) => boolean;
  /** What the profiles hold then, until they are read again. */
  result?: Partial<Profile>;
}

/**
 * Writes to the user's own profiles, one after another. After a failure, a second try of the same thing goes on with
 * those that are left. The key names the page.
 */
export function useProfileWrites(key: string) {
  const queries = useQueryClient();
  const { data, refetch } = useQuery({ ...ownProfilesQuery, enabled: false });
  const work = useRecordWork(`professional-profiles:${sessionRevision()}:${key}`);
  const attempt = useRef({ of: '', done: [] as string[], before: [] as readonly Profile[] });

  const write = async ({ name, to: all, what, send, isDone, isAsSeen, result }: ProfileWrite): Promise<boolean> => {
    const of = JSON.stringify([name, all, what]);
    if (attempt.current.of !== of) attempt.current = { of, done: [], before: data?.profiles ?? [] };
    const { done, before } = attempt.current;
    for (const to of all.filter((one) => !done.includes(one))) {
      const isWritten = await work.write({
        name,
        send: async () => (await send(to)) ?? true,
        read: () => readNow(refetch),
        isDone: ({ profiles }) => isDone(profiles, before, to),
        isAsSeen: ({ profiles }) => isAsSeen?.(profiles) ?? true,
        onDone: () =>
          result &&
          queries.setQueryData(
            ownProfilesQuery.queryKey,
            (held) =>
              held && { profiles: held.profiles.map((one) => (one.partner_id === to ? { ...one, ...result } : one)) },
          ),
      });
      if (!isWritten) return false;
      done.push(to);
    }
    attempt.current = { of: '', done: [], before: [] };
    return true;
  };

  return { work, write };
}

export const profileIn = (profiles: readonly Profile[], id: string): Profile | undefined =>
  profiles.find(({ partner_id }) => partner_id === id);
