import { useRecordWrites, type WrittenRecord } from '@marevo/ui/writes';
import { accountKey, captureSessionGuard } from '../../api/clientSession';
import { useOpenBusiness } from './OpenBusinessContext';
import { businessKey } from './useBusinessQuery';

interface BusinessRecord<Seen> extends Pick<WrittenRecord<Seen>, 'query' | 'failureText'> {
  /** Names the record within the business, such as `order b1`. */
  record: string;
  /** Other reads that show the change, too: the first parts of their names. */
  alsoChanges?: readonly string[];
}

/** What a member changes on a page of the business. It goes on when the user leaves the page. */
export function useBusinessWrites<Seen>({ record, alsoChanges = [], ...read }: BusinessRecord<Seen>) {
  const { businessId } = useOpenBusiness();
  return useRecordWrites({
    key: [accountKey('business'), businessId, record],
    alsoChanges: alsoChanges.map((name) => businessKey(businessId, name)),
    captureSessionGuard,
    failureText: 'Could not finish. Try again.',
    ...read,
  });
}
