import {
  AmountInput,
  AnswerAlert,
  Button,
  formatUgx,
  ListGroup,
  ListRow,
  QueryState,
  Section,
  TextInput,
  typedAmount,
} from '@marevo/ui';
import { withoutRecord } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { addStockAlert, listStockAlerts, type StockAlert, stopStockAlert } from '../../api/calls/stockAlerts';
import { useBuyer } from '../../session/useBuyer';
import { useCardWrites } from '../../session/useCardWrites';

interface WholesaleNotifyMeProps {
  /** Only goods of this category. */
  categoryId?: string;
  initialWords: string;
}

/** Tells the business when a shop lists what it waits for. */
export function WholesaleNotifyMe({ categoryId, initialWords }: WholesaleNotifyMeProps) {
  const { key, isReady } = useBuyer();
  const alerts = useQuery({ queryKey: ['wanted-b2b', ...key], queryFn: listStockAlerts, enabled: isReady });
  const [words, setWords] = useState(initialWords);
  const [price, setPrice] = useState('');
  const budgetMax = typedAmount(price);
  const [answer, setAnswer] = useState<string>();
  const { write, running, busy, failureOf, isDone } = useCardWrites({ record: ['wanted-b2b'], query: alerts });

  const add = () => {
    const known = alerts.data?.alerts.map(({ alert_id }) => alert_id);
    const alert = { query: words.trim(), categoryId, budgetMax: budgetMax || undefined };
    setAnswer(undefined);
    void write({
      name: 'add',
      sends: alert,
      send: () => addStockAlert(alert),
      isDone: (now) =>
        known &&
        now.alerts.some(
          ({ alert_id, query, budget_max }) =>
            !known.includes(alert_id) && query === alert.query && Number(budget_max ?? 0) === Number(budgetMax),
        ),
      isFinal: true,
      onDone: (done) => setAnswer(done?.message),
    });
  };
  const stop = (id: string) =>
    write({
      name: id,
      sends: 'stop',
      send: () => withoutRecord(stopStockAlert(id)),
      isDone: (now) => now.alerts.every(({ alert_id }) => alert_id !== id),
    });
  const failure = failureOf();

  return (
    <Section title="Notify me when a wholesaler lists it">
      <TextInput label="What stock do you need?" value={words} onChangeText={setWords} />
      <AmountInput label="Tell me when the unit price is at most (UGX, optional)" value={price} onChange={setPrice} />
      <Button
        icon="bell"
        loading={running === 'add'}
        disabled={!isReady || busy || words.trim().length < 2 || budgetMax === undefined}
        onPress={add}
      >
        Notify me
      </Button>
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      {isDone('add') && answer && <AnswerAlert>{answer}</AnswerAlert>}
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
    </Section>
  );
}

function alertText({ query, budget_max, matches_sent }: StockAlert): string {
  const limit = budget_max ? ` (≤ ${formatUgx(Number(budget_max))})` : '';
  return `${query}${limit} · ${matches_sent} found`;
}
