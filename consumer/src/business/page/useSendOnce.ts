import { longRequestKey, type RecordWrite, type useKeptForm, useRecordWork } from '@marevo/ui/writes';
import { accountKey } from '../../api/clientSession';

interface Sending<Answer> extends Pick<RecordWrite<null, Answer>, 'sends' | 'onDone' | 'close'> {
  post: (requestKey: string) => Promise<Answer>;
}

interface SentOnce {
  /** What it is, and of which business. */
  record: string;
  /** What it is typed into. */
  form?: ReturnType<typeof useKeptForm>;
  /** For a failure without words of its own. */
  failureText: string;
}

/**
 * For something new under a request key, which no read has to look for: after a lost answer, the same goes out again under the
 * same key.
 */
export function useSendOnce({ record, form, failureText }: SentOnce) {
  const { write, failureOf, isLastUnclear, isUnclear, busy, forgetOutcome } = useRecordWork(accountKey(record));
  // After somebody else has signed in, the form is empty, and its user begins anew.
  const isTold = form?.isTouched ?? true;
  return {
    busy,
    /** It may have arrived. */
    isUnclear: isTold && isUnclear,
    /** Why the last try was refused. */
    failure: isTold && !isLastUnclear ? failureOf() : undefined,
    /** Its user has read that. */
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
