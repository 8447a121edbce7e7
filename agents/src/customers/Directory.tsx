import { ThemedText } from '@marevo/ui';
import type { AssistedOverlay } from '../assisted/AssistedOverlay';

export function Directory(_: { onShop: (session: AssistedOverlay) => void }) {
  return <ThemedText>Directory</ThemedText>;
}
