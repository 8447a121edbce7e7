import { recordWork } from '@marevo/ui/writes';
import { accountKey } from '../api/clientSession';

export const customerRecord = (record: string) => [accountKey(record)];

/** For what is written from outside of a screen: the same as in the `useCustomerWrites` of that record. */
export const customerWork = (record: string) => recordWork(JSON.stringify(customerRecord(record)));
