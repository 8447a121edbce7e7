import { useCallback, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { errorMessage } from '../../network/errorMessage';
import { useOnReconnect, useOnReturn } from '../../network/useOnReconnect';
import { recordWork } from '../../writes/records/RecordWork';
import type { RecordWrite } from '../../writes/records/RecordWrite';
import { useRecordWork } from '../../writes/records/useRecordWork';
import type { FinancialAccount } from './FinancialAccount';
import type { FinancialAccountsApi } from './FinancialAccountsApi';

interface AccountList {
  /** Absent until the first answer. */
  accounts?: FinancialAccount[];
  /** "old" after a failure: the accounts may have changed since. */
  state: 'reading' | 'confirmed' | 'old';
  /** Why the last reading failed. */
  error: string;
}

const workOf = (owner?: string) => `accounts of ${owner}`;

/** Whether another account is about to take the place of the one that money goes to, even if its form was left. */
export function useIsAccountOnItsWay(owner?: string): boolean {
  const { watch, getView } = recordWork(workOf(owner));
  return useSyncExternalStore(watch, () => getView().running === 'add');
}

const UNREAD: AccountList = { state: 'reading', error: '' };

interface AccountListOptions {
  checkAfterFailure: boolean;
  isInFront: boolean;
}

/** The actions of the form for a new account, which tells their failures itself. */
const FORM_ACTIONS = ['add', 'code'];

/**
 * The saved accounts, and one action on them at a time. With `checkAfterFailure`, the user reads the list again after
 * each failed action.
 */
export function useAccountList(api: FinancialAccountsApi, { checkAfterFailure, isInFront }: AccountListOptions) {
  const [list, setList] = useState(UNREAD);
  const { write, noteRead, forgetOutcome, failureOf, running, busy, ...work } = useRecordWork(workOf(api.owner));
  const current = useRef(api);

  /** Drops answers about the accounts of an earlier client. */
  const change = useCallback(
    (fields: Partial<AccountList>) => {
      if (current.current === api) setList((before) => ({ ...before, ...fields }));
    },
    [api],
  );

  /**
   * Readings are numbered as they start: if a later one has ended first, the answer of an earlier one is out of date.
   */
  const readings = useRef({ started: 0, ended: 0 });
  const read = useCallback(async (): Promise<FinancialAccount[]> => {
    const number = ++readings.current.started;
    const isNews = () => {
      if (number < readings.current.ended) return false;
      // A reading of an earlier client says nothing about the accounts that are shown now.
      if (current.current === api) readings.current.ended = number;
      return true;
    };
    try {
      const accounts = await api.list();
      if (isNews()) {
        change({ accounts, state: 'confirmed', error: '' });
        noteRead(accounts);
      } else if (current.current === api) {
        // A later reading has failed: older accounts are better than none.
        setList((now) => (now.accounts ? now : { ...now, accounts }));
      }
      return accounts;
    } catch (error) {
      if (isNews()) change({ state: 'old', error: errorMessage(error, 'Could not load accounts') });
      throw error;
    }
  }, [api, change, noteRead]);

  useEffect(() => {
    current.current = api;
    setList(UNREAD);
    read().catch(() => undefined);
  }, [api, read]);

  useOnReconnect(() => {
    if (list.error) read().catch(() => undefined);
  });
  useOnReturn(isInFront, () => void read().catch(() => undefined));

  /**
   * Whether an action was sent from a page that has gone. This page has read the list before the action arrived, and
   * reads it again.
   */
  const isFromBefore = useRef(busy);
  useEffect(() => {
    if (busy || !isFromBefore.current) return;
    isFromBefore.current = false;
    read().catch(() => undefined);
  }, [busy, read]);

  const act = async <Answer>(action: Omit<RecordWrite<FinancialAccount[], Answer>, 'read'>) => {
    change({ error: '' });
    const isDone = await write({ failureText: 'Action failed', ...action, read });
    if (!isDone && checkAfterFailure) change({ state: 'old' });
    if (isDone) {
      setList((now) => (now.error ? { ...now, error: 'Done, but the list could not be refreshed.' } : now));
    }
    return isDone;
  };

  return {
    ...list,
    running,
    busy,
    act,
    isAdded: work.isDone('add'),
    /** A new account may have been saved, and the accounts were not read since. */
    isAddUnclear: list.state !== 'confirmed' && work.mayHaveArrived('add'),
    // If an answer was lost, and the list shows that nothing has arrived, there is no failure to tell.
    error: (work.isMissing ? undefined : failureOf()) ?? list.error,
    inForm: FORM_ACTIONS.some((name) => failureOf(name) !== undefined),
    forgetOutcome,
    check: () => {
      // The list that is read now tells what became of the last action.
      forgetOutcome();
      read().catch(() => undefined);
    },
  };
}
