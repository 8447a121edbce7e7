import { ThemedText } from '@marevo/ui';
import type { AgentApplication } from '../workspace/AgentMe';

export function QuickAdmission(_: { application?: AgentApplication; membershipStatus?: string }) {
  return <ThemedText>QuickAdmission</ThemedText>;
}
