import { ThemedText } from '@marevo/ui';

export function AgentNetwork(_: { businessId: string; onChat: (thread: string) => void }) {
  return <ThemedText>AgentNetwork</ThemedText>;
}
