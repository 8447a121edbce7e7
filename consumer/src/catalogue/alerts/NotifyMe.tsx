/*
 * A form for asking to be told when something is listed, with an optional budget. The typed text
 * is kept by `useCustomerForm`, while filing and its result live in `newAlert`, which the parent
 * makes and also connects to the stopping of alerts. A press passes the trimmed need, the parsed
 * budget and the wish's category and channel to `file`. The answer then comes back as `filed`,
 * with any goods already available, or as `problem`.
 */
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
import { discoveryRouteKey } from '../../search/discoveryRouteKey';
import { useCustomerForm } from '../../shared/useCustomerForm';
import type { NewAlert } from './savedAlerts';

/**
 * Counted after trimming: "tv" is enough, " a " is not.
 */
const SHORTEST_NEED = 2;

export interface Wanted {
  categoryId?: string;
  /** "B2C" or "C2C". Without one, all sellers count. */
  channel?: string;
  /**
   * Fills in the need when the form is first mounted. A later value is not read into `start`;
   * `WantedAlerts` mounts a new form instead.
   */
  initialText?: string;
}

interface NotifyMeProps extends Wanted {
  newAlert: NewAlert;
}

/** Asks to be told when something is for sale. */
export function NotifyMe({ categoryId, channel, initialText = '', newAlert }: NotifyMeProps) {
  // Replaced by the typed values through the callback given to `file`, so that they become the
  // form's new starting point.
  const [start, setStart] = useState({ need: initialText, budget: '' });
  // The name is built from the wish, which keeps what is typed for one search apart from another.
  const form = useCustomerForm(`alert ${discoveryRouteKey(initialText, channel, categoryId)}`, start);
  const { values, change } = form;
  // `undefined` stands for an amount that can't be used, and blocks the button.
  const budget = typedAmount(values.budget);
  const { file, filing, filed, problem } = newAlert;
  const query = values.need.trim();
  // Holds back a second alert for the same wish. After filing "rice cooker", a trailing space
  // changes nothing, but another word or another budget frees the button again.
  const isFiled = filed?.query === query && filed.budget === budget;
  return (
    <Card style={styles.card}>
      <ThemedText variant="subheading" style={styles.title}>
        Can't find it?
      </ThemedText>
      <ThemedText variant="bodySmall" tone="muted">
        Tell us what you need. We notify you as soon as a shop or a person lists it.
      </ThemedText>
      <TextInput label="What do you need?" value={values.need} onChangeText={(need) => change({ need })} />
      <AmountInput
        label="Budget (UGX, optional)"
        value={values.budget}
        onChange={(typed) => change({ budget: typed })}
      />
      <Button
        icon="bell"
        loading={filing}
        disabled={query.length < SHORTEST_NEED || budget === undefined || isFiled}
        onPress={() =>
          budget !== undefined && file({ query, budget, categoryId, channel }, form, () => setStart(values))
        }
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
