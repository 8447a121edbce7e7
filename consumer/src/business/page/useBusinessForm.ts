import { useKeptForm } from '@marevo/ui/writes';
import { accountKey } from '../../api/clientSession';
import { useOpenBusiness } from './OpenBusinessContext';

/** The fields of something new of the business in front, such as a buying request. They stay until it is sent. */
export const useBusinessForm = <Fields extends object>(name: string, empty: Fields) =>
  useKeptForm([accountKey('business'), useOpenBusiness().businessId, name], empty);
