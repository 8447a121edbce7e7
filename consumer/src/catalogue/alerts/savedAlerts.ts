import { errorMessage } from '@marevo/ui';
import { arrivedAnyway, isOutcomeOpen, useOneAction } from '@marevo/ui/writes';
import { queryOptions, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import {
  fileWantedAlert,
  listWantedAlerts,
  stopWantedAlert,
  type WantedAlert,
  type WantedAlertResult,
} from '../../api/calls/wanted';

export const wantedAlertsQuery = queryOptions({ queryKey: ['wanted'], queryFn: listWantedAlerts });

interface Wish {
  query: string;
  /** In digits, or empty. */
  budget: string;
  categoryId?: string;
  channel?: string;
}

interface Filed extends Pick<Wish, 'query' | 'budget'> {
  message: string;
  /** What is for sale already. */
  available: NonNullable<WantedAlertResult['already_available']>;
}

export function useNewAlert() {
  const queries = useQueryClient();
  const { busy: filing, run } = useOneAction();
  const [filed, setFiled] = useState<Filed>();
  const [problem, setProblem] = useState<string>();

  const file = ({ query, budget, categoryId, channel }: Wish) =>
    void run('file', async () => {
      setProblem(undefined);
      setFiled(undefined);
      const known = queries.getQueryData(wantedAlertsQuery.queryKey)?.alerts.map(({ alert_id }) => alert_id);
      /** Its answer was lost, and with it what the server had to say. */
      const findFiled = async (): Promise<WantedAlertResult | false> => {
        const { alerts } = await listWantedAlerts();
        const isThere = alerts.some((alert) => alert.query === query && known?.includes(alert.alert_id) === false);
        return isThere && { message: 'Your alert is saved.' };
      };
      try {
        const { message, already_available } = await fileWantedAlert({
          query,
          categoryId,
          budgetMax: budget || undefined,
          channels: channel ? [channel] : undefined,
        }).catch((error) => arrivedAnyway(error, findFiled, isOutcomeOpen));
        setFiled({ query, budget, message, available: already_available ?? [] });
      } catch (error) {
        setProblem(errorMessage(error));
      }
      await queries.invalidateQueries(wantedAlertsQuery);
    });

  /** Once an alert was stopped, the same can be asked for again. */
  const forget = (query: string) => setFiled((last) => (last?.query === query ? undefined : last));

  return { file, filing, filed, problem, forget };
}

export type NewAlert = ReturnType<typeof useNewAlert>;

/** Ends alerts, one at a time. `stopping` is the id of the one that is on its way. */
export function useStopAlert(onStopped: (query: string) => void) {
  const queries = useQueryClient();
  const { running: stopping, run } = useOneAction();
  const [problem, setProblem] = useState<string>();

  const stop = ({ alert_id: alertId, query }: WantedAlert) =>
    void run(alertId, async () => {
      setProblem(undefined);
      const isGone = async () => (await listWantedAlerts()).alerts.every(({ alert_id }) => alert_id !== alertId);
      try {
        await stopWantedAlert(alertId).catch((error) => arrivedAnyway(error, isGone, isOutcomeOpen));
        onStopped(query);
      } catch (error) {
        setProblem(errorMessage(error));
      }
      await queries.invalidateQueries(wantedAlertsQuery);
    });

  return { stop, stopping, problem };
}
