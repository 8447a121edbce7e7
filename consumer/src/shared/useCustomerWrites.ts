import { useRecordWrites, type WrittenRecord } from '@marevo/ui/writes';
import { captureSessionGuard } from '../api/clientSession';
import { customerRecord } from './customerWork';

/** Sends changes of one record of the customer, such as `order o1`. */
export const useCustomerWrites = <Seen>({
  record,
  ...surroundings
}: { record: string } & Pick<WrittenRecord<Seen>, 'query' | 'alsoChanges' | 'failureText'>) =>
  useRecordWrites({ key: customerRecord(record), captureSessionGuard, ...surroundings });
