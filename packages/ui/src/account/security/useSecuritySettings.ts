import { queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import { arrivedAnyway } from '../../writes/arrivedAnyway';
import { securitySettingsApi } from '../securitySettingsApi';
import { mayBeMade, type SecurityChange } from './securityChange';
import { readSecuritySettings } from './securitySettings';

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

  /** Settles when the change stands. There is no answer if only the settings show that it does. */
  const save = async <Answer>(change: SecurityChange<Answer>): Promise<Answer | undefined> => {
    let answer: Answer;
    try {
      answer = await change.call();
    } catch (error) {
      const isMade = async () => {
        const { data, isError } = await query.refetch();
        return !isError && data !== undefined && change.isMade(data);
      };
      await arrivedAnyway(error, isMade, mayBeMade);
      return undefined;
    }
    cache.setQueryData(settingsQuery.queryKey, (settings) => settings && (change.apply?.(settings) ?? settings));
    refresh();
    return answer;
  };

  return { query, refresh, save };
}
