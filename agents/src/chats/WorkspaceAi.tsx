import { ThemedText } from '@marevo/ui';

export function WorkspaceAi(_: { base: string }) {
  return <ThemedText>WorkspaceAi</ThemedText>;
}
