import { recordWork } from '@marevo/ui/writes';
import { accountKey } from '../api/clientSession';

export const customerRecord = (record: string) => [accountKey(record)];

/**
 * The work on a record, for what is written from outside of a screen. The `useCustomerWrites` of that record share it.
 */
export const customerWork = (record: string) => recordWork(JSON.stringify(customerRecord(record)));
