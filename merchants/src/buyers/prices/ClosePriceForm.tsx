import { Button } from '@marevo/ui';
import type { BuyerWork } from '../useBuyerWork';

interface ClosePriceFormProps {
  work: BuyerWork;
  onClose: () => void;
}

/** Closes the price form, and forgets what became of the last try. */
export function ClosePriceForm({ work, onClose }: ClosePriceFormProps) {
  const giveUp = () => {
    work.clear();
    onClose();
  };
  return (
    <Button block variant="secondary" disabled={work.busy} onPress={giveUp}>
      Close
    </Button>
  );
}
