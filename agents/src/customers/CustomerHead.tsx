import { AnswerAlert, Button, Row, Stack, Text, ThemedText, useTheme } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import type { AgentCustomer } from './customerCalls';
import { useCall } from './useCall';

/**
 * Who the customer is, and the way to call. It is kept low, so that a small phone shows two orders below all buttons.
 */
export function CustomerHead({ customer: { customer, contact_phone, address } }: { customer: AgentCustomer }) {
  const { text } = useTheme();
  const { call, problem } = useCall(contact_phone);
  return (
    <Stack gap={2}>
      <Text accessibilityRole="header" style={[styles.name, { color: text }]}>
        {customer.display_name}
      </Text>
      <Row wrap>
        <ThemedText selectable>{contact_phone}</ThemedText>
        {call && (
          <Button variant="secondary" size="sm" icon="phone" onPress={call}>
            Call customer
          </Button>
        )}
      </Row>
      {address ? (
        <ThemedText variant="bodySmall" tone="muted">
          {address}
        </ThemedText>
      ) : null}
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
    </Stack>
  );
}

const styles = StyleSheet.create({
  name: { fontSize: 22, lineHeight: 30, fontWeight: '700' },
});
