import { ThemedText } from '@marevo/ui';

export function WorkspaceChat(_: { base: string; commerce: boolean; chatToOpen?: string }) {
  return <ThemedText>WorkspaceChat</ThemedText>;
}
