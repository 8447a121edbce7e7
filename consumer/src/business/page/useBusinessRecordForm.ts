import { useRecordForm } from '@marevo/ui/writes';
import { accountKey } from '../../api/clientSession';
import { useOpenBusiness } from './OpenBusinessContext';

interface EditedRecord<Values> {
  /** Names the form within the business, such as `duties p1`. */
  name: string;
  /** Of the newest record, as its version. */
  values: Values;
  version: unknown;
  /** What was not sent stays, too, while its user looks at another page. */
  keepsUnsent?: boolean;
}

/** The fields of something that the business has, and others change, too. What was sent stays until it is saved. */
export const useBusinessRecordForm = <Values extends object>({
  name,
  values,
  version,
  keepsUnsent,
}: EditedRecord<Values>) =>
  useRecordForm(values, version, [accountKey('business'), useOpenBusiness().businessId, name], { keepsUnsent });
