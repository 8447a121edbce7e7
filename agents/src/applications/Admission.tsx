import { ThemedText } from '@marevo/ui';
import type { AgentApplication } from '../workspace/AgentMe';

export function Admission(_: { application?: AgentApplication }) {
  return <ThemedText>Admission</ThemedText>;
}
