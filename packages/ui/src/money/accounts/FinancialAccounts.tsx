import { useState } from 'react';
import { Button } from '../../controls/buttons/Button';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { ThemedText } from '../../controls/text/ThemedText';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { IntoView } from '../../layout/IntoView';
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
  /** The mobile-money networks offered. Empty if they could not be confirmed. */
  providers?: readonly string[];
  /** The form opens only on request, and only while the list is known to be up to date. */
  simplifiedPayout?: boolean;
  /** If there is a payout account, the form for another one opens only on request. */
  folds?: boolean;
  /** Whether the page is in front. Each time it comes back, the accounts are read again: another page may have changed them. */
  isInFront?: boolean;
}

/** The user's mobile-money numbers and bank accounts: add, prefer, change and remove them. */
export function FinancialAccounts({
  api,
  mode,
  providers = PAYOUT_NETWORKS,
  simplifiedPayout = false,
  folds = false,
  isInFront = true,
}: FinancialAccountsProps) {
  const payout = mode === 'payout';
  const needsCode = payout && Boolean(api.requestChangeCode);
  const list = useAccountList(api, { checkAfterFailure: simplifiedPayout, isInFront });
  const { accounts, state, error, busy } = list;
  const hasDefault = accounts?.some(({ isDefault }) => isDefault) ?? false;
  // The form also stays closed until the accounts are read: for most people it would only flash up.
  const folded = folds && (hasDefault || !accounts);
  const form = useNewAccount({ api, list, providers, needsCode, simplified: simplifiedPayout, folded });
  const [changing, setChanging] = useState<string>();
  // A failure in the form is told there: the top of a long list is out of sight.
  const failedInForm = list.inForm && form.shown;
  // Once the accounts are there, a failure nearly always follows a tap, and comes into view.
  const Failure = accounts ? AnswerAlert : InlineAlert;

  return (
    <Stack gap={3}>
      <ThemedText variant="bodySmall" tone="muted">
        {introduction(payout, needsCode)}
      </ThemedText>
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
      {(form.shown || (folded && state !== 'reading')) && (
        <IntoView on={form.turns}>
          {form.shown ? (
            <AddAccount
              form={form}
              list={list}
              payout={payout}
              providers={providers}
              needsCode={needsCode}
              hasDefault={hasDefault}
              closable={simplifiedPayout || folded}
            />
          ) : (
            <Button variant="secondary" block onPress={form.open}>
              Change where money goes
            </Button>
          )}
        </IntoView>
      )}
    </Stack>
  );
}

function introduction(payout: boolean, needsCode: boolean): string {
  if (!payout) return 'Save a number to pay faster.';
  if (!needsCode) return 'Choose where Marevo sends your money.';
  return 'Marevo sends every payout to this one account. To add or change it, enter the code we send to your registered email address. Changes are shown to Marevo Operations.';
}
