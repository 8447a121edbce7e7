import { ThemedText } from '@marevo/ui';

export function OrderUpdates(_: { enabled: boolean }) {
  return <ThemedText>OrderUpdates</ThemedText>;
}
