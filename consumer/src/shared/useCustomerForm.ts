import { useKeptForm } from '@marevo/ui/writes';
import { accountKey } from '../api/clientSession';

/** The fields of something that goes out for the customer. The name tells what it is about, such as `report o1`. */
export const useCustomerForm = <Fields extends object>(
  name: string,
  empty: Fields,
  keeping?: Parameters<typeof useKeptForm>[2],
) => useKeptForm([accountKey(name)], empty, keeping);

export type CustomerForm<Fields extends object> = ReturnType<typeof useCustomerForm<Fields>>;
