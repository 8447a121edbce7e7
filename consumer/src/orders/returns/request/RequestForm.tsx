import type { ReturnableItem } from '../../../records/orders/returnRecords';
import { FullRequestForm } from './FullRequestForm';
import { PartRequestForm } from './PartRequestForm';

export interface RequestFormProps {
  orderId: string;
  item: ReturnableItem;
  /** The return is requested. */
  onDone: () => void;
  onBack: () => void;
}

/** Asks for the return of an item that a shop has sold. */
export const RequestForm = ({ parts = false, ...props }: RequestFormProps & { parts?: boolean }) =>
  parts ? <PartRequestForm {...props} /> : <FullRequestForm {...props} />;
