import { AnswerAlert, Button, Stack, ThemedText, TOKENS } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import type { ActionFailure } from '../shared/useAgentAction';
import { type AgentCustomer, detailsOf } from './customerCalls';
import { useCall } from './useCall';

interface CustomerRowProps {
  customer: AgentCustomer;
  loading: boolean;
  disabled: boolean;
  /** Shown when the page of this customer did not open. */
  failure?: ActionFailure;
  onPress: () => void;
}

/** A customer in the list. Names start at the same edge, so that the eye finds one quickly. */
export function CustomerRow({ customer, failure, ...button }: CustomerRowProps) {
  const { name, phone } = detailsOf(customer);
  return (
    <Stack gap={2}>
      <Button
        variant="secondary"
        size="lg"
        block
        icon="users"
        trailingIcon="chevron-right"
        accessibilityLabel={phone ? `${name} · ${phone}` : name}
        style={styles.row}
        {...button}
      >
        <View style={styles.label}>
          <ThemedText variant="button">{name}</ThemedText>
          <ThemedText variant="bodySmall" tone="muted">
            {phone}
          </ThemedText>
        </View>
      </Button>
      {failure?.action === customer.reference && <NotOpened phone={phone} reason={failure.text} />}
    </Stack>
  );
}

/** Says why the customer's page did not open, and offers a call, which needs neither the server nor the page. */
function NotOpened({ phone, reason }: { phone: string; reason: string }) {
  const { call, problem } = useCall(phone);
  return (
    <>
      <AnswerAlert tone="alert" action={call && { label: 'Call customer', icon: 'phone', onPress: call }}>
        {reason}
      </AnswerAlert>
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
    </>
  );
}

const styles = StyleSheet.create({ row: { paddingHorizontal: TOKENS.space[3] }, label: { flex: 1, minWidth: 0 } });
