import { Button } from '../../controls/buttons/Button';
import { Card } from '../../controls/cards/Card';
import { TextInput } from '../../controls/inputs/TextInput';
import { ThemedText } from '../../controls/text/ThemedText';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { Stack } from '../../layout/Stack';
import { PaymentMethodChoice } from '../PaymentMethodChoice';
import { networkDoubt } from '../payingNumber';
import { missingIn } from './accountDetails';
import { BankFields } from './BankFields';
import { ChangeCode } from './ChangeCode';
import type { useAccountList } from './useAccountList';
import type { useNewAccount } from './useNewAccount';

interface AddAccountProps {
  form: ReturnType<typeof useNewAccount>;
  list: ReturnType<typeof useAccountList>;
  payout: boolean;
  providers: readonly string[];
  needsCode: boolean;
  hasDefault: boolean;
  /** The form was opened by a button, and can be closed again. */
  closable: boolean;
}

export function AddAccount({ form, list, payout, providers, needsCode, hasDefault, closable }: AddAccountProps) {
  const { details, changeDetails } = form;
  const { busy, error, inForm, isAddUnclear, state } = list;
  const check = { label: 'Check account again', loading: busy, onPress: () => list.check() };
  const replaces = needsCode && hasDefault;
  // The customer's page has one form for paying and one for receiving money: this tells their buttons apart.
  const about = payout && !needsCode ? 'receive money' : undefined;
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading" accessibilityRole="header">
          {replaces ? 'Change where money goes' : 'Add a number'}
        </ThemedText>
        <ThemedText>{payout ? 'Where should we send your money?' : 'Choose Mobile Money'}</ThemedText>
        {providers.map((network) => (
          <PaymentMethodChoice
            key={network}
            method={network}
            about={about}
            selected={!details.bank && details.network === network}
            disabled={busy}
            onPress={() => changeDetails({ bank: false, network })}
          />
        ))}
        {payout && (
          <PaymentMethodChoice
            method="BANK"
            about={about}
            label="Bank account (where available)"
            selected={details.bank}
            disabled={busy}
            onPress={() => changeDetails({ bank: true })}
          />
        )}
        {details.bank ? (
          <BankFields details={details} onChange={changeDetails} editable={!busy} />
        ) : (
          <>
            {providers.length === 0 && (
              <ThemedText tone="alert">Could not confirm payment methods. Check again.</ThemedText>
            )}
            <TextInput
              id="financial-account-msisdn"
              label="Phone number"
              keyboardType="phone-pad"
              autoComplete="tel"
              value={details.msisdn}
              helperText={
                (details.msisdn !== '' && missingIn(details).msisdn) || networkDoubt(details.msisdn, details.network)
              }
              onChangeText={(msisdn) => changeDetails({ msisdn })}
              editable={!busy}
            />
          </>
        )}
        {needsCode && <ChangeCode form={form} />}
        <Button
          block
          about={about}
          loading={form.adding}
          disabled={!form.mayAdd}
          onPress={form.add}
          testID="financial-account-add"
        >
          {needsCode ? (replaces ? 'Change payout account' : 'Add payout account') : 'Add account'}
        </Button>
        {inForm && error !== '' && (
          <AnswerAlert tone="alert" action={state === 'old' ? check : undefined}>
            {error}
          </AnswerAlert>
        )}
        {/* Without the form, the old account would stand there as if nothing had been sent. */}
        {closable && !isAddUnclear && (
          <Button variant="secondary" block disabled={busy} onPress={form.cancel}>
            Cancel
          </Button>
        )}
      </Stack>
    </Card>
  );
}
