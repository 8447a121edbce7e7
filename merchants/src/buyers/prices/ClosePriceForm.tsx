import { Button } from '@marevo/ui';
import type { BuyerWork } from '../useBuyerWork';

interface ClosePriceFormProps {
  work: BuyerWork;
  onClose: () => void;
}

/** Gives up the setting of a price, and with it what became of the last try. */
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
