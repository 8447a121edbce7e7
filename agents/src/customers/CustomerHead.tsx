import { AnswerAlert, Button, Stack, Text, ThemedText, useTheme } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import type { AgentCustomer } from './customerCalls';
import { useCall } from './useCall';

/** Who the customer is, and the way to call. It is low: a small phone shows the newest order below all buttons. */
export function CustomerHead({ customer: { customer, contact_phone, address } }: { customer: AgentCustomer }) {
  const { text } = useTheme();
  const { call, problem } = useCall(contact_phone);
  return (
    <Stack gap={2}>
      <Text accessibilityRole="header" style={[styles.name, { color: text }]}>
        {customer.display_name}
      </Text>
      <View style={styles.reach}>
        <ThemedText selectable>{contact_phone}</ThemedText>
        {address ? (
          <ThemedText variant="bodySmall" tone="muted" style={styles.address}>
            {address}
          </ThemedText>
        ) : null}
      </View>
      {call && (
        <Button variant="secondary" block icon="phone" onPress={call}>
          Call customer
        </Button>
      )}
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
    </Stack>
  );
}

const styles = StyleSheet.create({
  name: { fontSize: 22, lineHeight: 30, fontWeight: '700' },
  reach: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  address: { maxWidth: '100%' },
});
