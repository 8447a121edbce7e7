import { useState } from 'react';
import { sanitizePin } from '../../media/sanitizePin';
import { isOutcomeOpen } from '../../writes/isOutcomeOpen';
import { useKeptForm } from '../../writes/useKeptForm';
import { withoutRecord } from '../../writes/withRecord';
import { type AccountDetails, accountBody, areDetailsComplete, isChangeCode, NO_DETAILS } from './accountDetails';
import type { FinancialAccountsApi } from './FinancialAccountsApi';
import { showsAccount } from './showsAccount';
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
  const form = useKeptForm(['new account', api.owner], NO_DETAILS);
  const [{ code, sentTo }, setCode] = useState(NO_CODE);
  const { values: details } = form;
  const { accounts, busy, state } = list;
  const trusted = !simplified || state === 'confirmed';
  const complete = areDetailsComplete(details, providers);
  const codeReady = !needsCode || (isChangeCode(code) && (!simplified || sentTo !== undefined));

  const changeDetails = (change: Partial<AccountDetails>) => {
    form.change(change);
    // A code counts only for the details that it was asked for.
    if (simplified) setCode(NO_CODE);
  };

  const sendCode = async () => {
    setCode({ code: '', sentTo });
    const isSent = await list.act({
      name: 'code',
      sends: 'CODE',
      send: async () => {
        try {
          return await api.requestChangeCode?.();
        } catch (error) {
          // Only the answer may be lost: the code is on its way all the same.
          if (isOutcomeOpen(error)) setCode({ code: '', sentTo: 'your email' });
          throw error;
        }
      },
      // A second code does no harm.
      isDone: () => false,
      onDone: (answer) => setCode({ code: '', sentTo: answer?.sentTo }),
    });
    if (!isSent && simplified) setCode(NO_CODE);
  };

  const add = async () => {
    const body = accountBody(details);
    const isAdded = await list.act({
      name: 'add',
      sends: body,
      form,
      send: () => withoutRecord(api.add({ ...body, ...(needsCode && { code }) })),
      isDone: showsAccount(accounts, body),
      isFinal: true,
      // Its code works once.
      onDone: () => setCode(NO_CODE),
      close: () => {
        form.change({ network: details.network });
        setOpen(false);
      },
    });
    if (!isAdded && simplified) setCode(NO_CODE);
  };

  return {
    shown: !simplified || (open && state === 'confirmed'),
    open: () => setOpen(true),
    cancel: () => {
      form.clear();
      setOpen(false);
      setCode(NO_CODE);
    },
    details,
    changeDetails,
    code,
    sentTo,
    // Copied from an e-mail, it often has spaces around it.
    changeCode: (typed: string) => setCode({ code: sanitizePin(typed, 6), sentTo }),
    sendCode: () => void sendCode(),
    sendingCode: list.running === 'code',
    maySendCode: !busy && complete && (!simplified || trusted),
    add: () => void add(),
    adding: list.running === 'add',
    mayAdd: !busy && complete && codeReady && trusted,
  };
}
