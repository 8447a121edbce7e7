/*
 * Shows a form that registers a stock alert from typed words and an optional price limit, and
 * under it the buyer's alerts, each with a button to stop it. The typed values live in a kept form
 * and the list comes from one query. Adding and stopping share one useCardWrites, which gets that
 * query too, so a fresh list can show whether a write took effect. Each write has a name, and that
 * name ties the loading button and the answer to it.
 */
import {
  AmountInput,
  AnswerAlert,
  Button,
  formatUgx,
  ListGroup,
  ListRow,
  QueryState,
  Section,
  TapShield,
  TextInput,
  typedAmount,
} from '@marevo/ui';
import { addedSince, holds, type ShownIn, useKeptForm } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import {
  addStockAlert,
  listStockAlerts,
  type NewStockAlert,
  type StockAlert,
  stopStockAlert,
} from '../../api/calls/stockAlerts';
import { accountKey } from '../../api/clientSession';
import { useBuyer } from '../../session/useBuyer';
import { useCardWrites } from '../../session/useCardWrites';

interface WholesaleNotifyMeProps {
  /** Only goods of this category. */
  categoryId?: string;
  initialWords: string;
}

/**
 * Tells holds where a listed alert shows each value that was sent: budgetMax comes back as
 * budget_max, and categoryId has no reader.
 */
const SHOWN: ShownIn<StockAlert, NewStockAlert> = {
  query: ({ query }) => query,
  categoryId: null,
  budgetMax: ({ budget_max }) => budget_max,
};

/** Tells the business when a shop lists what it waits for. */
export function WholesaleNotifyMe({ categoryId, initialWords }: WholesaleNotifyMeProps) {
  const { key, isReady } = useBuyer();
  // The buyer's key is part of the query key, so one buyer's alerts don't appear under another's.
  const alerts = useQuery({ queryKey: ['wanted-b2b', ...key], queryFn: listStockAlerts, enabled: isReady });
  // Each search has a form of its own.
  const name = JSON.stringify(['add', categoryId, initialWords]);
  const form = useKeptForm([accountKey('wanted'), name], { words: initialWords, price: '' });
  const { words, price } = form.values;
  // Undefined keeps the button below disabled. Any other empty or zero result passes and is sent
  // as no limit.
  const budgetMax = typedAmount(price);
  const [answer, setAnswer] = useState<string>();
  const { write, running, busy, failureOf, isDone } = useCardWrites({ record: ['wanted-b2b'], query: alerts });

  const add = () => {
    // Taken at the press, before the write starts, so that an older alert with the same words
    // isn't mistaken for the new one.
    const isAdded = addedSince(alerts.data?.alerts, ({ alert_id }) => alert_id);
    const alert = { query: words.trim(), categoryId, budgetMax: budgetMax || undefined };
    setAnswer(undefined);
    void write({
      name,
      sends: alert,
      form,
      send: () => addStockAlert(alert),
      // Compares with budgetMax as typed, not with the undefined that stands for no limit in the
      // request.
      isDone: (now) => isAdded(now.alerts, (one) => holds(one, { ...alert, budgetMax }, SHOWN)),
      isFinal: true,
      onDone: (done) => setAnswer(done?.message),
    });
  };
  const stop = (id: string) =>
    write({
      name: id,
      sends: 'stop',
      send: () => stopStockAlert(id),
      // Done once no listed alert has this id, which also holds for an empty list.
      isDone: (now) => now.alerts.every(({ alert_id }) => alert_id !== id),
    });
  const failure = failureOf();

  return (
    <Section title="Notify me when a wholesaler lists it">
      <TextInput label="What stock do you need?" value={words} onChangeText={(text) => form.change({ words: text })} />
      <AmountInput
        label="Tell me when the unit price is at most (UGX, optional)"
        value={price}
        onChange={(text) => form.change({ price: text })}
      />
      <Button
        icon="bell"
        loading={running === name}
        disabled={!isReady || busy || words.trim().length < 2 || budgetMax === undefined}
        onPress={add}
      >
        Notify me
      </Button>
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      {isDone(name) && answer && <AnswerAlert>{answer}</AnswerAlert>}
      <QueryState compact query={alerts}>
        {({ alerts: rows }) =>
          rows.length > 0 && (
            <ListGroup>
              {rows.map((alert) => (
                <ListRow
                  key={alert.alert_id}
                  title={alertText(alert)}
                  meta={
                    <Button
                      size="sm"
                      variant="secondary"
                      loading={running === alert.alert_id}
                      disabled={!isReady || busy}
                      accessibilityLabel={`Stop ${alert.query}`}
                      onPress={() => void stop(alert.alert_id)}
                    >
                      Stop
                    </Button>
                  }
                />
              ))}
            </ListGroup>
          )
        }
      </QueryState>
      <TapShield key={alerts.data?.alerts.length} />
    </Section>
  );
}

/**
 * Three matches for "sugar" without a limit give "sugar · 3 found"; a limit goes between the words
 * and the dot.
 */
function alertText({ query, budget_max, matches_sent }: StockAlert): string {
  const limit = budget_max ? ` (≤ ${formatUgx(Number(budget_max))})` : '';
  return `${query}${limit} · ${matches_sent} found`;
}
