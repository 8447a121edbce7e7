import { links } from '@marevo/device';
import { AnswerAlert, Button, Stack, Text, ThemedText, useTheme } from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { isDiallable } from '../shared/isDiallable';
import type { AgentCustomer } from './customerCalls';

/** Who the customer is, and the way to call. */
export function CustomerHead({ customer: { customer, contact_phone, address } }: { customer: AgentCustomer }) {
  const { text } = useTheme();
  const [failed, setFailed] = useState(false);
  const call = () => {
    setFailed(false);
    links.dial(contact_phone).catch(() => setFailed(true));
  };
  return (
    <Stack gap={2}>
      <Text accessibilityRole="header" style={[styles.name, { color: text }]}>
        {customer.display_name}
      </Text>
      <ThemedText selectable>{contact_phone}</ThemedText>
      {isDiallable(contact_phone) && (
        <Button variant="secondary" block icon="phone" onPress={call}>
          Call customer
        </Button>
      )}
      {failed && <AnswerAlert tone="alert">Could not open phone. Dial the number above.</AnswerAlert>}
      {address ? <ThemedText tone="muted">{address}</ThemedText> : null}
    </Stack>
  );
}

const styles = StyleSheet.create({ name: { fontSize: 22, lineHeight: 30, fontWeight: '700' } });
