import { useRecordForm } from '@marevo/ui/writes';
import { useState } from 'react';
import { serverMessage } from '../../api/serverMessage';
import { useWriteThenRead } from '../../shared/useWriteThenRead';

interface SavedRecord<Data, Fields> {
  record: Data;
  /** The record as the form shows it. */
  fieldsOf: (record: Data) => Fields;
  refetch: () => Promise<{ data: Data | undefined; isError?: boolean }>;
  failureText: string;
}

/** The fields of a record that the customer changes and saves as a whole. What was typed stays through every read. */
export function useSavedForm<Data, Fields extends object>({
  record,
  fieldsOf,
  refetch,
  failureText,
}: SavedRecord<Data, Fields>) {
  const form = useRecordForm(fieldsOf(record), JSON.stringify(record));
  const { busy, problem, write } = useWriteThenRead(refetch, (error) => serverMessage(error, failureText));
  const [isSaved, setSaved] = useState(false);
  const save = (send: () => Promise<unknown>, isDone: (now: Data) => boolean) => {
    form.decide();
    setSaved(false);
    write({
      send,
      isDone,
      onDone: () => {
        form.saved();
        setSaved(true);
      },
    });
  };
  return { ...form, busy, problem, isSaved, save };
}
