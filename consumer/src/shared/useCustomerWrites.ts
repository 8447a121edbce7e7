import { useRecordWrites, type WrittenRecord } from '@marevo/ui/writes';
import { accountKey, captureSessionGuard } from '../api/clientSession';

/** What one record of the customer is changed by, such as `order o1`. */
export const useCustomerWrites = <Seen>({
  record,
  ...surroundings
}: { record: string } & Pick<WrittenRecord<Seen>, 'query' | 'alsoChanges' | 'failureText'>) =>
  useRecordWrites({ key: [accountKey(record)], captureSessionGuard, ...surroundings });
