import { ThemedText } from '@marevo/ui';

export function InviteAndEarn(_: { onOpenMoney: () => void }) {
  return <ThemedText>InviteAndEarn</ThemedText>;
}
