import { useState } from 'react';
import { type AccountDetails, accountBody, areDetailsComplete, isChangeCode, NO_DETAILS } from './accountDetails';
import { changedAccount } from './changedAccount';
import type { FinancialAccountsApi } from './FinancialAccountsApi';
import type { useAccountList } from './useAccountList';

interface NewAccountOptions {
  api: FinancialAccountsApi;
  list: ReturnType<typeof useAccountList>;
  providers: readonly string[];
  needsCode: boolean;
  simplified: boolean;
}

interface ChangeCode {
  code: string;
  /** Absent until a code was sent. */
  sentTo?: string;
}

const NO_CODE: ChangeCode = { code: '' };

/** The form for a new account, and the code that a payout account needs. */
export function useNewAccount({ api, list, providers, needsCode, simplified }: NewAccountOptions) {
  const [open, setOpen] = useState(false);
  const [details, setDetails] = useState(NO_DETAILS);
  const [{ code, sentTo }, setCode] = useState(NO_CODE);
  const { accounts, busy, lost, state } = list;
  const trusted = simplified ? state === 'confirmed' : !lost;
  const complete = areDetailsComplete(details, providers);
  const codeReady = !needsCode || (isChangeCode(code) && (!simplified || sentTo !== undefined));

  const changeDetails = (change: Partial<AccountDetails>) => {
    setDetails((before) => ({ ...before, ...change }));
    // A code counts only for the details that it was asked for.
    if (simplified) setCode(NO_CODE);
  };

  const sendCode = () =>
    list.run('code', async () => {
      setCode({ code: '', sentTo });
      try {
        const answer = await api.requestChangeCode?.();
        setCode({ code: '', sentTo: answer?.sentTo });
        list.change({ error: '' });
      } catch (error) {
        if (simplified) setCode(NO_CODE);
        list.fail(error, true);
      }
    });

  const add = () =>
    list.act({
      name: 'add',
      call: () => api.add({ ...accountBody(details), ...(needsCode && { code: code.trim() }) }),
      isDone: changedAccount(accounts),
      onDone: () => {
        setDetails({ ...NO_DETAILS, network: details.network });
        setCode(NO_CODE);
        setOpen(false);
      },
      onFailure: () => simplified && setCode(NO_CODE),
      inForm: true,
    });

  return {
    shown: !simplified || (open && state === 'confirmed'),
    open: () => setOpen(true),
    cancel: () => {
      setOpen(false);
      setCode(NO_CODE);
    },
    details,
    changeDetails,
    code,
    sentTo,
    changeCode: (typed: string) => setCode({ code: typed, sentTo }),
    sendCode: () => void sendCode(),
    sendingCode: list.running === 'code',
    maySendCode: !busy && complete && (!simplified || trusted),
    add: () => void add(),
    adding: list.running === 'add',
    mayAdd: !busy && complete && codeReady && trusted,
  };
}
