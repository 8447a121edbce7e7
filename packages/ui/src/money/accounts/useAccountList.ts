import { useCallback, useEffect, useRef, useState } from 'react';
import { errorMessage } from '../../network/errorMessage';
import { arrivedAnyway } from '../../writes/arrivedAnyway';
import { useOneAction } from '../../writes/useOneAction';
import type { FinancialAccount } from './FinancialAccount';
import type { FinancialAccountsApi } from './FinancialAccountsApi';

export interface AccountAction {
  /** Tells which button spins. */
  name: string;
  call: () => Promise<unknown>;
  /** Whether a list read afterwards shows that the action was done: its answer may have been lost. */
  isDone: (accounts: FinancialAccount[]) => boolean;
  onDone?: () => void;
  onFailure?: () => void;
  /** Started in the form for a new account, where its failure is then said. */
  inForm?: boolean;
}

interface AccountList {
  /** Absent until the first answer. */
  accounts?: FinancialAccount[];
  /** "old" after a failure: the accounts may have changed since. */
  state: 'reading' | 'confirmed' | 'old';
  error: string;
  inForm?: boolean;
  /** An action without an answer. It may have been done: nothing is added until the list was read again. */
  lost?: AccountAction;
}

const UNREAD: AccountList = { state: 'reading', error: '' };

/**
 * The saved accounts, and one action on them at a time. Where `checkAfterFailure` is set, the user reads the list again
 * after each failed action; else that happens by itself, and only where the answer was lost.
 */
export function useAccountList(api: FinancialAccountsApi, { checkAfterFailure }: { checkAfterFailure: boolean }) {
  const [list, setList] = useState(UNREAD);
  const { running, busy, run } = useOneAction();
  const current = useRef(api);

  /** Drops what belongs to the accounts of an earlier client. */
  const change = useCallback(
    (fields: Partial<AccountList>) => {
      if (current.current === api) setList((before) => ({ ...before, ...fields }));
    },
    [api],
  );

  const read = useCallback(async (): Promise<FinancialAccount[] | undefined> => {
    try {
      const accounts = await api.list();
      change({ accounts, state: 'confirmed', error: '', lost: undefined });
      return accounts;
    } catch (error) {
      change({ state: 'old', error: errorMessage(error, 'Could not load accounts') });
    }
  }, [api, change]);

  useEffect(() => {
    current.current = api;
    setList(UNREAD);
    void read();
  }, [api, read]);

  const check = async (lost = list.lost): Promise<boolean> => {
    const accounts = await read();
    const done = Boolean(accounts && lost?.isDone(accounts));
    if (done) lost?.onDone?.();
    return done;
  };

  const fail = (error: unknown, inForm = false) => change({ error: errorMessage(error, 'Action failed'), inForm });

  const act = (action: AccountAction) =>
    run(action.name, async () => {
      change({ error: '' });
      try {
        await action.call();
      } catch (error) {
        action.onFailure?.();
        if (checkAfterFailure) change({ state: 'old', lost: undefined });
        const look = async () => {
          change({ lost: action });
          return !checkAfterFailure && check(action);
        };
        return arrivedAnyway(error, look).catch((failure: unknown) => fail(failure, action.inForm));
      }
      action.onDone?.();
      const refreshed = await read();
      if (!refreshed) change({ error: 'Done, but the list could not be refreshed.', inForm: action.inForm });
    });

  return { ...list, running, busy, run, act, fail, change, check };
}
