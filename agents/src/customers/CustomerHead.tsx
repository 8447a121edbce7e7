import { AnswerAlert, Button, Row, Stack, Text, ThemedText, useTheme } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { type AgentCustomer, detailsOf } from './customerCalls';
import { useCall } from './useCall';

/**
 * Who the customer is, and the way to call. It is kept low, so that a small phone shows two orders below all buttons.
 */
export function CustomerHead({ customer }: { customer: AgentCustomer }) {
  const { name, phone, address } = detailsOf(customer);
  const { text } = useTheme();
  const { call, problem } = useCall(phone);
  return (
    <Stack gap={2}>
      <Text accessibilityRole="header" style={[styles.name, { color: text }]}>
        {name}
      </Text>
      <Row wrap>
        <ThemedText selectable>{phone}</ThemedText>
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
