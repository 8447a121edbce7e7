import { BackLink, useBackCloses } from '@marevo/ui';
import { useOpenBusiness } from './OpenBusinessContext';

/** Above what stands in place of the list that it was opened from. The phone's own way back leads there, too. */
export function BackTo({ label, onBack }: { label: string; onBack: () => void }) {
  useBackCloses(useOpenBusiness().isOpen && onBack);
  return <BackLink label={label} onPress={onBack} />;
}
