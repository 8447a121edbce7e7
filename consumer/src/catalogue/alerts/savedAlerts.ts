/*
 * Files new wanted alerts and stops existing ones, both settled against the server's list of
 * alerts. When the answer to a write is lost, the list is read to see whether the write took
 * effect, and only then does it count as failed. The two hooks meet at the query text: a stop
 * reports it through `onStopped`, and `forget` takes that same text to clear the last filing.
 */
import { errorMessage } from '@marevo/ui';
import { addedSince, arrivedAnyway, holds, isOutcomeUnclear, type SentForm, useOneAction } from '@marevo/ui/writes';
import { queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import {
  fileWantedAlert,
  listWantedAlerts,
  type NewWantedAlert,
  stopWantedAlert,
  type WantedAlert,
  type WantedAlertResult,
} from '../../api/calls/wanted';
import { useCustomerWrites } from '../../shared/useCustomerWrites';

export const wantedAlertsQuery = queryOptions({ queryKey: ['wanted'], queryFn: listWantedAlerts });

interface Wish {
  query: string;
  /** In digits, or empty. */
  budget: string;
  categoryId?: string;
  channel?: string;
}

interface Filed {
  query: string;
  budget: string;
  message: string;
  /** What is for sale already. */
  available: NonNullable<WantedAlertResult['already_available']>;
}

export function useNewAlert() {
  const query = useQuery(wantedAlertsQuery);
  const { busy: filing, failureOf, write } = useCustomerWrites({ record: 'wanted alerts', query });
  const [filed, setFiled] = useState<Filed>();

  const file = ({ query: wanted, budget, categoryId, channel }: Wish, form: SentForm, onFiled: () => void) => {
    // An empty budget is left out, not sent as an empty text, and a chosen channel becomes a list
    // of one: 'C2C' is sent as ['C2C'].
    const alert = {
      query: wanted,
      categoryId,
      budgetMax: budget || undefined,
      channels: channel ? [channel] : undefined,
    };
    // Must be taken before the write, from the alerts known by then, so that an older alert with
    // the same wish does not pass for the new one.
    const isAdded = addedSince(query.data?.alerts, ({ alert_id }) => alert_id);
    // Clears the last result first, so that a failed attempt does not leave an old success message
    // standing.
    setFiled(undefined);
    void write({
      name: 'file',
      sends: alert,
      form,
      send: () => fileWantedAlert(alert),
      isDone: ({ alerts }) => isAdded(alerts, (one) => isLike(one, alert)),
      isFinal: true,
      // If the answer is lost, so is the server's message.
      onDone: (answer) => {
        // There is no answer when only the list proved the filing; then nothing is known to be for
        // sale already, and `available` becomes an empty list.
        const { message, already_available }: WantedAlertResult = answer ?? { message: 'Your alert is saved.' };
        setFiled({ query: wanted, budget, message, available: already_available ?? [] });
      },
      close: onFiled,
    });
  };

  /** Forgets an alert that was stopped, so that the customer can ask for it again. */
  const forget = (stopped: string) => setFiled((last) => (last?.query === stopped ? undefined : last));

  // 'file' here must equal the `name` given to `write`, or the failure is not found.
  return { file, filing, filed, problem: failureOf('file'), forget };
}

const isLike = (one: WantedAlert, alert: NewWantedAlert) =>
  holds(one, alert, {
    query: ({ query }) => query,
    budgetMax: ({ budget_max }) => budget_max,
    channels: ({ channels }) => channels,
    categoryId: null,
  });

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
        await stopWantedAlert(alertId).catch((error) => arrivedAnyway(error, isGone, isOutcomeUnclear));
        // Reached only if the stop was confirmed, by the answer or by the list.
        onStopped(query);
      } catch (error) {
        setProblem(errorMessage(error));
      }
      await queries.invalidateQueries(wantedAlertsQuery);
    });

  return { stop, stopping, problem };
}
