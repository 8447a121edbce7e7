/*
 * Stops a wanted alert and reloads the list afterwards, whether the stop succeeded or failed. If
 * the request fails, the list serves as evidence that it may have worked all the same.
 */
import { errorMessage } from '@marevo/ui';
import { arrivedAnyway, isOutcomeOpen, useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { listWantedAlerts, stopWantedAlert } from '../../api/calls/wanted';
import { wantedAlertsQuery } from './wantedAlertsQuery';

/** Ends alerts, one at a time. `stopping` is the id of the one that is on its way. */
export function useStopAlert() {
  const queries = useQueryClient();
  const { running: stopping, run } = useOneAction();
  const [problem, setProblem] = useState<string>();

  const stop = (alertId: string) =>
    void run(alertId, async () => {
      setProblem(undefined);
      // Reads the list afresh instead of the cached one, which may still hold the alert. An empty
      // list also counts as gone.
      const isGone = async () => (await listWantedAlerts()).alerts.every(({ alert_id }) => alert_id !== alertId);
      try {
        await stopWantedAlert(alertId).catch((error) => arrivedAnyway(error, isGone, isOutcomeOpen));
      } catch (error) {
        setProblem(errorMessage(error));
      }
      await queries.invalidateQueries(wantedAlertsQuery);
    });

  return { stop, stopping, problem };
}
