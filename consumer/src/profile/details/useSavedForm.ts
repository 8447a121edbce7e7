import { type RecordQuery, useRecordForm } from '@marevo/ui/writes';
import { accountKey } from '../../api/clientSession';
import { useCustomerWrites } from '../../shared/useCustomerWrites';

interface SavedRecord<Data, Fields> {
  /** Such as "profile". */
  name: string;
  record: Data;
  /** The record as the form shows it. */
  fieldsOf: (record: Data) => Fields;
  query: RecordQuery<Data>;
  failureText: string;
}

/** The fields of a record that the customer changes and saves as a whole. What was typed stays through every read. */
export function useSavedForm<Data, Fields extends object>(saved: SavedRecord<Data, Fields>) {
  const { name, record, fieldsOf, query, failureText } = saved;
  const form = useRecordForm(fieldsOf(record), JSON.stringify(record), [accountKey(`saved ${name}`)]);
  const { busy, failureOf, isDone: isSaved, write } = useCustomerWrites({ record: name, query, failureText });
  const save = <Sent>(sent: Sent, send: (sent: Sent) => Promise<unknown>, isDone: (now: Data, sent: Sent) => boolean) =>
    void write({
      name: 'save',
      sends: sent,
      form,
      send: () => send(sent),
      isDone: (now) => isDone(now, sent),
    });
  return { ...form, busy, problem: failureOf(), isSaved: isSaved() && !form.isTouched, save };
}
