import { readNow, showNow } from '@marevo/ui/client';
import { arrivedAnyway, useOneAction } from '@marevo/ui/writes';
import { queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { getNotificationPreferences, setNotificationPreferences } from '../../api/calls/profile';
import type { NotificationKind } from '../../records/account/notificationPreferences';

const preferencesQuery = queryOptions({
  queryKey: ['notification-prefs'],
  queryFn: getNotificationPreferences,
  retry: false,
});

/** Which alerts the customer gets, and the way to change it. */
export function useNotificationPreferences() {
  const queries = useQueryClient();
  const query = useQuery(preferencesQuery);
  const { running, busy, run } = useOneAction();
  const [saveFailed, setSaveFailed] = useState(false);

  const turn = (kind: NotificationKind, on: boolean) =>
    void run(kind, async () => {
      setSaveFailed(false);
      const seeWhetherItArrived = async () => {
        const now = await readNow(queries, preferencesQuery);
        return now[kind] === on && now;
      };
      try {
        const changed = await setNotificationPreferences({ [kind]: on }).catch((error) =>
          arrivedAnyway(error, seeWhetherItArrived),
        );
        await showNow(queries, preferencesQuery, changed);
      } catch {
        setSaveFailed(true);
      }
    });

  return { query, running, busy, saveFailed, turn };
}
