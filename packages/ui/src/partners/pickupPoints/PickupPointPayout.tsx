import { type ReactNode, useState } from 'react';
import { ChoiceChips } from '../../account/authScreen/ChoiceChips';
import type { FacilityCompanyView } from '../../account/onboarding/companyViews';
import type { PayoutAccount } from '../../account/onboarding/payoutAccount';
import { Button } from '../../controls/buttons/Button';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { ThemedText } from '../../controls/text/ThemedText';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { Stack } from '../../layout/Stack';
import { useOneAction } from '../../writes/useOneAction';
import { type CompanyForm, callsFor } from '../fields/companyForm';
import { describePayout } from '../fields/describePayout';
import { keyOf } from '../fields/formEntries';
import { PayoutFields } from '../fields/PayoutFields';
import { textOf } from '../fields/useValues';
import type { ShownPickupPoint } from './PickupPoints';
import { pudoFacilities } from './pudoFacilities';

interface PickupPointPayoutProps {
  form: CompanyForm;
  view?: FacilityCompanyView | null;
  /** Pickup points are added to an organisation, whose payout arrangement is known already. */
  isAddition: boolean;
  picker: ReactNode;
  shown?: ShownPickupPoint;
}

const ARRANGEMENTS = [
  { value: 'SHARED', label: 'One account for all pickup points' },
  { value: 'PER_FACILITY', label: 'Each pickup point has its own account' },
];

/** One account for all pickup points, or one for each. Accounts of the other kind have to go first. */
export function PickupPointPayout({ form, view, isAddition, picker, shown }: PickupPointPayoutProps) {
  const { values, set, addPayout, removePayout } = form;
  const arrangement = textOf(isAddition ? view?.payoutArrangement : values.payoutArrangement);
  const isShared = arrangement === 'SHARED';
  const isSeparate = arrangement === 'PER_FACILITY';
  const sharedAccounts = view?.sharedPayoutAccounts ?? [];
  const paid = view?.facilities.filter(({ payoutAccounts }) => payoutAccounts.length > 0).map(({ key }) => key) ?? [];
  const hasSeparateAccount = paid.length > 0 && pudoFacilities(values).some(({ key }) => paid.includes(String(key)));
  return (
    <>
      {!isAddition && (
        <ChoiceChips
          label="Where should Marevo send your money?"
          options={ARRANGEMENTS}
          value={arrangement}
          onChange={(chosen) => set('payoutArrangement', chosen)}
          testID="hco-payout-arrangement"
        />
      )}
      {isShared && isAddition && <InlineAlert>Your existing shared payment account will be used.</InlineAlert>}
      {isShared && !isAddition && (
        <PayoutFields
          required
          accounts={sharedAccounts}
          onAdd={addPayout}
          onRemove={removePayout}
          testID="hco-payout-shared"
        />
      )}
      {!isShared && sharedAccounts.length > 0 && (
        <AccountsInTheWay
          reason="Remove the shared account before using separate accounts."
          accounts={sharedAccounts}
          onRemove={removePayout}
        />
      )}
      {(isSeparate || hasSeparateAccount) && picker}
      {(isSeparate || hasSeparateAccount) && shown && (
        <OwnAccount key={`${shown.turn} ${keyOf(shown.facility)}`} form={form} shown={shown} isSeparate={isSeparate} />
      )}
    </>
  );
}

interface OwnAccountProps {
  form: CompanyForm;
  shown: ShownPickupPoint;
  isSeparate: boolean;
}

function OwnAccount({ form, shown: { facility, position, saved }, isSeparate }: OwnAccountProps) {
  const key = keyOf(facility);
  const accounts = saved?.payoutAccounts ?? [];
  return (
    <Stack>
      <ThemedText variant="heading">{textOf(facility.facilityName) || `Pickup point ${position + 1}`}</ThemedText>
      {isSeparate && key && (
        <PayoutFields
          required
          accounts={accounts}
          onAdd={callsFor(form, key).addPayout}
          onRemove={form.removePayout}
          testID="hco-payout-facility"
        />
      )}
      {isSeparate && !key && <InlineAlert>Save this pickup point before adding its account.</InlineAlert>}
      {!isSeparate && accounts.length > 0 && (
        <AccountsInTheWay
          reason="Remove this separate account before using one shared account."
          accounts={accounts}
          onRemove={form.removePayout}
        />
      )}
    </Stack>
  );
}

interface AccountsInTheWayProps {
  reason: string;
  accounts: readonly PayoutAccount[];
  onRemove: (accountId: string) => Promise<unknown>;
}

/** Accounts that the chosen arrangement has no use for. */
function AccountsInTheWay({ reason, accounts, onRemove }: AccountsInTheWayProps) {
  const { running, run } = useOneAction();
  const [hasFailed, setHasFailed] = useState(false);
  const remove = (id: string) =>
    run(id, async () => {
      setHasFailed(false);
      await onRemove(id).catch(() => setHasFailed(true));
    });
  return (
    <Stack gap={3}>
      <InlineAlert tone="alert">{reason}</InlineAlert>
      {accounts.map((account) => (
        <Stack key={account.id} gap={2}>
          <ThemedText>{describePayout(account)}</ThemedText>
          <Button
            variant="secondary"
            loading={running === account.id}
            disabled={running !== undefined}
            about={describePayout(account)}
            onPress={() => void remove(account.id)}
          >
            Remove this account
          </Button>
        </Stack>
      ))}
      {hasFailed && <AnswerAlert tone="alert">Could not remove the account. Try again.</AnswerAlert>}
    </Stack>
  );
}
