import { queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import { perSignIn } from '../../writes/perSignIn';
import { WriteRunner } from '../../writes/records/WriteRunner';
import { securitySettingsApi } from '../securitySettingsApi';
import type { SecurityChange } from './securityChange';
import { MissingSettingsError, readSecuritySettings } from './securitySettings';

/** Changes without a clear answer, until the settings have shown what became of them. */
const changes = perSignIn(() => new WriteRunner());

/** Both reads say at once when they fail, also offline: the user then has "Try again". */
const AT_ONCE = { staleTime: 0, retry: false, networkMode: 'always' } as const;

const settingsQuery = queryOptions({
  ...AT_ONCE,
  queryKey: ['security-overview'],
  queryFn: async () => readSecuritySettings(await securitySettingsApi.overview()),
});

export const activityQuery = queryOptions({
  ...AT_ONCE,
  queryKey: ['security-activity'],
  queryFn: securitySettingsApi.activity,
});

export function useSecuritySettings() {
  const cache = useQueryClient();
  const query = useQuery(settingsQuery);

  const refresh = () => {
    for (const { queryKey } of [settingsQuery, activityQuery]) void cache.invalidateQueries({ queryKey });
  };

  const read = async () => {
    const { data, error } = await query.refetch();
    if (error || !data) throw error ?? new MissingSettingsError();
    return data;
  };

  /** Settles when the change stands. Undefined if its answer was lost, and only the settings show that it stands. */
  const save = async <Answer>({
    call,
    isMade,
    apply,
    ...what
  }: SecurityChange<Answer>): Promise<Answer | undefined> => {
    const { answer, isRead } = await changes('').run({ ...what, send: call, read, isDone: isMade });
    if (isRead) return undefined;
    cache.setQueryData(settingsQuery.queryKey, (settings) => settings && (apply?.(settings) ?? settings));
    refresh();
    return answer;
  };

  return { query, refresh, save };
}
