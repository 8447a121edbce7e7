import { useState } from 'react';
import { mayBeOnItsWay } from '../../account/sentCode/mayBeOnItsWay';
import { emptyIfRefused } from '../../writes/answers/emptyIfRefused';
import { useKeptForm } from '../../writes/forms/useKeptForm';
import {
  type AccountDetails,
  accountBody,
  areDetailsComplete,
  isAnyTyped,
  isChangeCode,
  NO_DETAILS,
} from './accountDetails';
import type { FinancialAccountsApi } from './FinancialAccountsApi';
import { showsAccount } from './showsAccount';
import type { useAccountList } from './useAccountList';
import { useChangeCode } from './useChangeCode';

interface NewAccountOptions {
  api: FinancialAccountsApi;
  list: ReturnType<typeof useAccountList>;
  providers: readonly string[];
  needsCode: boolean;
  simplified: boolean;
  /** The form stays closed until the user opens it, types in it or waits for a code. */
  folded: boolean;
}

/** The form for a new account, and the code that a payout account needs. */
export function useNewAccount({ api, list, providers, needsCode, simplified, folded }: NewAccountOptions) {
  const [open, setOpen] = useState(false);
  const [turns, setTurns] = useState(0);
  const form = useKeptForm(['new account', api.owner], NO_DETAILS);
  const { values: details } = form;
  const changeCode = useChangeCode(api.owner, (typed) => {
    setOpen(true);
    if (!form.isTouched) form.change(typed);
  });
  const { code, sent } = changeCode;
  const { accounts, busy, state } = list;
  const trusted = !simplified || state === 'confirmed';
  const complete = areDetailsComplete(details, providers);
  const codeReady = !needsCode || (isChangeCode(code) && (!simplified || sent !== undefined));

  const changeDetails = (change: Partial<AccountDetails>) => {
    // A user who clears the number is about to type another one: the form must not close.
    setOpen(true);
    form.change(change);
    // With `simplified`, a code counts only for the details that it was asked for.
    if (!simplified) changeCode.correct({ ...details, ...change });
    else if (sent) changeCode.drop();
  };

  const sendCode = async () => {
    changeCode.type('');
    const isSent = await list.act({
      name: 'code',
      sends: 'CODE',
      send: async () => {
        const mayCome = mayBeOnItsWay();
        try {
          return await api.requestChangeCode?.();
        } catch (error) {
          if (mayCome(error)) changeCode.expect(details);
          throw error;
        }
      },
      // Sends again after a lost answer: a second code does no harm.
      isDone: () => false,
      onDone: (answer) => changeCode.expect(details, answer?.sentTo),
    });
    if (!isSent && simplified) changeCode.drop();
  };

  const add = async () => {
    const body = accountBody(details);
    const isAdded = await list.act({
      name: 'add',
      sends: body,
      form,
      send: () => emptyIfRefused(api.add({ ...body, ...(needsCode && { code }) }), () => changeCode.refuse(code)),
      isDone: showsAccount(accounts, body),
      isFinal: true,
      // The code works once.
      onDone: changeCode.drop,
      close: () => {
        form.change({ network: details.network });
        setOpen(false);
      },
    });
    if (!isAdded && simplified) changeCode.drop();
  };

  return {
    shown: simplified ? open && state === 'confirmed' : !folded || open || isAnyTyped(details) || sent !== undefined,
    /** How often the user has opened or closed the form. */
    turns,
    open: () => {
      setOpen(true);
      setTurns(turns + 1);
    },
    cancel: () => {
      setTurns(turns + 1);
      form.clear();
      setOpen(false);
      changeCode.drop();
      // Without its form, a code that could not be sent would read like a problem of the accounts.
      if (list.inForm) list.forgetOutcome();
    },
    details,
    changeDetails,
    code,
    sent,
    changeCode: changeCode.type,
    mayTypeCode: !simplified || !busy,
    sendCode: () => void sendCode(),
    sendingCode: list.running === 'code',
    maySendCode: !busy && complete && (!simplified || trusted),
    add: () => void add(),
    adding: list.running === 'add',
    mayAdd: !busy && complete && codeReady && trusted,
  };
}
