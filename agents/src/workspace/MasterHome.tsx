import { ThemedText } from '@marevo/ui';

export function MasterHome(_: { businessName: string; onAgents: () => void; onCoverage: () => void }) {
  return <ThemedText>MasterHome</ThemedText>;
}
