import { longRequestKey, type RecordWrite, type useKeptForm, useRecordWork } from '@marevo/ui/writes';
import { accountKey } from '../api/clientSession';

interface Sending<Answer> extends Pick<RecordWrite<null, Answer>, 'sends' | 'onDone' | 'close'> {
  post: (requestKey: string) => Promise<Answer>;
}

interface SentOnce {
  /** Names what is sent, such as "new asset of" and the id of the business. */
  record: string;
  /** The form in which it was typed. */
  form?: ReturnType<typeof useKeptForm>;
  /** For a failure without words of its own. */
  failureText: string;
}

/**
 * Sends something new under a request key. After a lost answer, nothing has to be read: the same goes out again under
 * the same key.
 */
export function useSendOnce({ record, form, failureText }: SentOnce) {
  const { write, failureOf, isLastUnclear, isUnclear, busy, forgetOutcome } = useRecordWork(accountKey(record));
  // After somebody else has signed in, the form is empty: what became of the last try is no longer told.
  const isTold = form?.isTouched ?? true;
  return {
    busy,
    /** The last try may have arrived. */
    isUnclear: isTold && isUnclear,
    /** Why the last try was refused. */
    failure: isTold && !isLastUnclear ? failureOf() : undefined,
    /** Call it once the user has read the failure. */
    forgetFailure: forgetOutcome,
    send: <Answer>({ post, ...what }: Sending<Answer>) =>
      write({
        name: 'send',
        form,
        newKey: longRequestKey,
        ...what,
        send: ({ key }) => post(key),
        read: async () => null,
        isDone: () => 'unknown',
        isDecided: true,
        failureText,
      }),
  };
}
