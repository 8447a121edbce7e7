import { BackLink, useBackCloses } from '@marevo/ui';
import { useOpenBusiness } from './OpenBusinessContext';

/** Leads back to the list, from what was opened in its place. The phone's back button does the same. */
export function BackTo({ label, onBack }: { label: string; onBack: () => void }) {
  useBackCloses(useOpenBusiness().isOpen && onBack);
  return <BackLink label={label} onPress={onBack} />;
}
