import { Button, Card, formatUgx, InlineAlert, TextInput, ThemedText, TOKENS } from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { digitsOf } from '../../texts/typedText';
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
  const [budget, setBudget] = useState('');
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
      <TextInput
        label="Budget (UGX, optional)"
        value={budget}
        onChangeText={(text) => setBudget(digitsOf(text))}
        inputMode="numeric"
      />
      <Button
        icon="bell"
        loading={filing}
        disabled={query.length < SHORTEST_NEED || isFiled}
        onPress={() => file({ query, budget, categoryId, channel })}
      >
        Notify me when available
      </Button>
      {filed && (
        <InlineAlert tone="success" title={filed.message}>
          {filed.available.map(({ name, price, seller }) => `• ${name} — ${formatUgx(price)} (${seller})`).join('\n') ||
            undefined}
        </InlineAlert>
      )}
      {problem && <InlineAlert tone="alert">{problem}</InlineAlert>}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: TOKENS.space[3] },
  title: { fontWeight: '700' },
});
