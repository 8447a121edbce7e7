import { ThemedText } from '@marevo/ui';

export function AgentMoney(_: { memberKey: string; businessId: string | null }) {
  return <ThemedText>AgentMoney</ThemedText>;
}
