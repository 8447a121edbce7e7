import { ThemedText } from '@marevo/ui';

export function AgentHome(_: { onInvite: () => void; onCustomers: () => void }) {
  return <ThemedText>AgentHome</ThemedText>;
}
