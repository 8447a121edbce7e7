import { ThemedText } from '@marevo/ui';

export function AgentOrderAlerts() {
  return <ThemedText>AgentOrderAlerts</ThemedText>;
}
