import {
  AmountInput,
  AnswerAlert,
  Button,
  Card,
  formatUgx,
  TextInput,
  ThemedText,
  TOKENS,
  typedAmount,
} from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { NewAlert } from './savedAlerts';

const SHORTEST_NEED = 2;

export interface Wanted {
  categoryId?: string;
  /** "B2C" or "C2C". Without one, all sellers count. */
  channel?: string;
  initialText?: string;
}

interface NotifyMeProps extends Wanted {
  newAlert: NewAlert;
}

/** Asks to be told when something is for sale. */
export function NotifyMe({ categoryId, channel, initialText = '', newAlert }: NotifyMeProps) {
  const [need, setNeed] = useState(initialText);
  const [typedBudget, setTypedBudget] = useState('');
  const budget = typedAmount(typedBudget);
  const { file, filing, filed, problem } = newAlert;
  const query = need.trim();
  const isFiled = filed?.query === query && filed.budget === budget;
  return (
    <Card style={styles.card}>
      <ThemedText variant="subheading" style={styles.title}>
        Can't find it?
      </ThemedText>
      <ThemedText variant="bodySmall" tone="muted">
        Tell us what you need. We notify you as soon as a shop or a person lists it.
      </ThemedText>
      <TextInput label="What do you need?" value={need} onChangeText={setNeed} />
      <AmountInput label="Budget (UGX, optional)" value={typedBudget} onChange={setTypedBudget} />
      <Button
        icon="bell"
        loading={filing}
        disabled={query.length < SHORTEST_NEED || budget === undefined || isFiled}
        onPress={() => budget !== undefined && file({ query, budget, categoryId, channel })}
      >
        Notify me when available
      </Button>
      {filed && (
        <AnswerAlert tone="success" title={filed.message}>
          {filed.available.map(({ name, price, seller }) => `• ${name} — ${formatUgx(price)} (${seller})`).join('\n') ||
            undefined}
        </AnswerAlert>
      )}
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: TOKENS.space[3] },
  title: { fontWeight: '700' },
});
