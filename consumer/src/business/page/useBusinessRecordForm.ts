import { useRecordForm } from '@marevo/ui/writes';
import { accountKey } from '../../api/clientSession';
import { useOpenBusiness } from './OpenBusinessContext';

interface EditedRecord<Values> {
  /** Names the form within the business, such as `duties p1`. */
  name: string;
  /** The values and the version of the newest record. */
  values: Values;
  version: unknown;
  /** Keeps what was not sent, too, while the user looks at another page. */
  keepsUnsent?: boolean;
}

/** The fields of a record of the business that colleagues may change, too. What was sent stays until it is saved. */
export const useBusinessRecordForm = <Values extends object>({
  name,
  values,
  version,
  keepsUnsent,
}: EditedRecord<Values>) =>
  useRecordForm(values, version, [accountKey('business'), useOpenBusiness().businessId, name], { keepsUnsent });
