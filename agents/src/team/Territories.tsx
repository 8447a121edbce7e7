import { ThemedText } from '@marevo/ui';

export function Territories(_: { businessId: string }) {
  return <ThemedText>Territories</ThemedText>;
}
