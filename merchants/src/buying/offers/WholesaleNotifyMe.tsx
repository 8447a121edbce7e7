import {
  AmountInput,
  AnswerAlert,
  Button,
  errorMessage,
  formatUgx,
  ListGroup,
  ListRow,
  QueryState,
  Section,
  TextInput,
  typedAmount,
} from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { addStockAlert, listStockAlerts, type StockAlert, stopStockAlert } from '../../api/calls/stockAlerts';
import { useBuyer } from '../../session/useBuyer';

interface WholesaleNotifyMeProps {
  /** Only goods of this category. */
  categoryId?: string;
  initialWords: string;
}

type Outcome = { tone: 'info' | 'alert'; text: string };

/** Tells the business when a shop lists what it waits for. */
export function WholesaleNotifyMe({ categoryId, initialWords }: WholesaleNotifyMeProps) {
  const { key, isReady } = useBuyer();
  const alerts = useQuery({ queryKey: ['wanted-b2b', ...key], queryFn: listStockAlerts, enabled: isReady });
  const [words, setWords] = useState(initialWords);
  const [price, setPrice] = useState('');
  const budgetMax = typedAmount(price);
  const [outcome, setOutcome] = useState<Outcome>();
  const { running, busy, run } = useOneAction();

  const change = (name: string, call: () => Promise<string | undefined>) =>
    run(name, async () => {
      setOutcome(undefined);
      try {
        const text = await call();
        if (text) setOutcome({ tone: 'info', text });
      } catch (error) {
        setOutcome({ tone: 'alert', text: errorMessage(error) });
      }
      // Also after a failure: a lost answer may have changed the list.
      await alerts.refetch();
    });
  const add = () =>
    change('add', async () => {
      return (await addStockAlert({ query: words.trim(), categoryId, budgetMax: budgetMax || undefined })).message;
    });
  const stop = (id: string) =>
    change(id, async () => {
      await stopStockAlert(id);
      return undefined;
    });

  return (
    <Section title="Notify me when a wholesaler lists it">
      <TextInput label="What stock do you need?" value={words} onChangeText={setWords} />
      <AmountInput label="Tell me when the unit price is at most (UGX, optional)" value={price} onChange={setPrice} />
      <Button
        icon="bell"
        loading={running === 'add'}
        disabled={!isReady || busy || words.trim().length < 2 || budgetMax === undefined}
        onPress={() => void add()}
      >
        Notify me
      </Button>
      {outcome && <AnswerAlert tone={outcome.tone}>{outcome.text}</AnswerAlert>}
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
