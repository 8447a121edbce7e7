import { useState } from 'react';
import { Button } from '../../controls/buttons/Button';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { ThemedText } from '../../controls/text/ThemedText';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { Stack } from '../../layout/Stack';
import { PAYOUT_NETWORKS } from '../mobileNetworks';
import { AccountCard } from './AccountCard';
import { AddAccount } from './AddAccount';
import type { FinancialAccountsApi } from './FinancialAccountsApi';
import { useAccountList } from './useAccountList';
import { useNewAccount } from './useNewAccount';

interface FinancialAccountsProps {
  api: FinancialAccountsApi;
  /** Accounts that the user pays with, or that Marevo pays money into. */
  mode: 'payment' | 'payout';
  /** The mobile-money networks offered; none when they could not be confirmed. */
  providers?: readonly string[];
  /** The form opens only on request, and only while the list is known to be up to date. */
  simplifiedPayout?: boolean;
}

/** The user's mobile-money numbers and bank accounts: add, prefer, change and remove them. */
export function FinancialAccounts({
  api,
  mode,
  providers = PAYOUT_NETWORKS,
  simplifiedPayout = false,
}: FinancialAccountsProps) {
  const payout = mode === 'payout';
  const needsCode = payout && Boolean(api.requestChangeCode);
  const list = useAccountList(api, { checkAfterFailure: simplifiedPayout });
  const form = useNewAccount({ api, list, providers, needsCode, simplified: simplifiedPayout });
  const [changing, setChanging] = useState<string>();
  const { accounts, state, error, busy } = list;
  // The top of a long list is out of sight while the user fills in the form below it.
  const failedInForm = list.inForm && form.shown;
  // Once the accounts are there, only a tap can fail.
  const Failure = accounts ? AnswerAlert : InlineAlert;
  const hasDefault = accounts?.some(({ isDefault }) => isDefault) ?? false;

  return (
    <Stack gap={3}>
      <InlineAlert tone="info">{introduction(payout, needsCode)}</InlineAlert>
      {error !== '' && !failedInForm && <Failure tone="alert">{error}</Failure>}
      {list.isAdded && <AnswerAlert tone="success">Account saved.</AnswerAlert>}
      {state === 'reading' && <ThemedText tone="muted">Loading…</ThemedText>}
      {accounts?.length === 0 && <ThemedText tone="muted">No saved numbers yet.</ThemedText>}
      {accounts?.map((account) => (
        <AccountCard
          key={account.id}
          account={account}
          api={api}
          list={list}
          payout={payout}
          needsCode={needsCode}
          changing={changing === account.id}
          onChanging={(open) => setChanging(open ? account.id : undefined)}
        />
      ))}
      {state === 'old' && !failedInForm && (
        <Button variant="secondary" disabled={busy} onPress={() => list.check()}>
          Check account again
        </Button>
      )}
      {simplifiedPayout && state === 'confirmed' && !form.shown && (
        <Button block onPress={form.open}>
          {hasDefault ? 'Change where I receive money' : 'Add receiving account'}
        </Button>
      )}
      {form.shown && (
        <AddAccount
          form={form}
          list={list}
          payout={payout}
          providers={providers}
          needsCode={needsCode}
          hasDefault={hasDefault}
          closable={simplifiedPayout}
        />
      )}
    </Stack>
  );
}

function introduction(payout: boolean, needsCode: boolean): string {
  if (!payout) return 'Save a number to pay faster.';
  if (!needsCode) return 'Choose where Marevo sends your money.';
  return 'Marevo sends every payout to this one account. To add or change it, enter the code we send to your registered email address. Changes are shown to Marevo Operations.';
}
