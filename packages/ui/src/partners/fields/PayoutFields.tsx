import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ChoiceChips } from '../../account/authScreen/ChoiceChips';
import { messageOf } from '../../account/messageOf';
import type { NewPayoutAccount, PayoutAccount } from '../../account/onboarding/payoutAccount';
import { Button } from '../../controls/buttons/Button';
import type { SelectOption } from '../../controls/inputs/selectOption';
import { ThemedText } from '../../controls/text/ThemedText';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';
import { NETWORK_NAME } from '../../money/mobileNetworks';
import { useOneAction } from '../../writes/useOneAction';
import { describePayout } from './describePayout';
import { PayoutInputs, type PayoutTexts } from './PayoutInputs';
import { useUnadded } from './unadded';

interface PayoutFieldsProps {
  /** The accounts that are saved. */
  accounts: readonly PayoutAccount[];
  required: boolean;
  onAdd: (account: NewPayoutAccount) => Promise<unknown>;
  onRemove: (accountId: string) => Promise<unknown>;
  /** Any value but "BANK" is a mobile-money provider. */
  methods?: readonly SelectOption[];
  testID?: string;
}

const METHODS = [
  ...Object.entries(NETWORK_NAME).map(([value, label]) => ({ value, label })),
  { value: 'BANK', label: 'Bank account (where enabled)' },
];

/** Where a partner is paid: one account at a time. */
export function PayoutFields({
  accounts,
  required,
  onAdd,
  onRemove,
  methods = METHODS,
  testID = 'payout',
}: PayoutFieldsProps) {
  const [method, setMethod] = useState('');
  const [texts, setTexts] = useState<PayoutTexts>({});
  const { running, problem, forgetProblem, run } = useOneAction(messageOf);
  const isShown = accounts.length === 0 && method !== '';
  // Only what is on screen counts: the fields of a bank are hidden beside a mobile number, and the other way round.
  const { msisdn = '', ...bankTexts } = texts;
  const shownTexts = method === 'BANK' ? Object.values(bankTexts) : [msisdn];
  useUnadded(isShown && shownTexts.some((text) => text.trim() !== ''));
  /** Also forgets the last refusal, which says nothing about another number. */
  const changeMethod = (next: string) => {
    setMethod(next);
    forgetProblem();
  };
  const type = (next: PayoutTexts) => {
    setTexts(next);
    forgetProblem();
  };
  const add = async () => {
    await onAdd(newAccount(method, texts));
    setMethod('');
    setTexts({});
  };

  return (
    <Stack gap={3}>
      <ThemedText variant="label">
        {required
          ? 'Payout account (mobile money or bank where enabled)'
          : 'Payout account (optional now; you can add it later under More)'}
      </ThemedText>
      {accounts.map((account) => (
        <Row key={account.id} justify="space-between" testID={`${testID}-row`}>
          <ThemedText style={styles.account}>{describePayout(account)}</ThemedText>
          <Button
            size="sm"
            variant="secondary"
            about={describePayout(account)}
            loading={running === account.id}
            disabled={running !== undefined}
            onPress={() => void run(account.id, () => onRemove(account.id))}
            testID={`${testID}-remove-${account.id}`}
          >
            Remove
          </Button>
        </Row>
      ))}
      {accounts.length > 0 ? (
        <ThemedText variant="bodySmall" tone="muted">
          Marevo pays you into this account. To use another number, remove this one first.
        </ThemedText>
      ) : (
        <ChoiceChips
          label="Add your payout account"
          options={methods}
          value={method}
          onChange={changeMethod}
          testID={`${testID}-method`}
        />
      )}
      {isShown && (
        <>
          <PayoutInputs method={method} texts={texts} onChange={type} testID={testID} />
          <Button
            loading={running === 'add'}
            disabled={running !== undefined}
            onPress={() => void run('add', add)}
            testID={`${testID}-add`}
          >
            Add payout account
          </Button>
        </>
      )}
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
    </Stack>
  );
}

/** The account to add, with only what the fields of the method show. */
function newAccount(method: string, texts: PayoutTexts): NewPayoutAccount {
  const { holder = '', bank = '', code = '', confirmation = '', number = '', msisdn = '' } = texts;
  if (method !== 'BANK') return { accountType: 'MOBILE_MONEY', provider: method, msisdn, accountHolderName: '' };
  return {
    accountType: 'BANK',
    bankName: bank,
    bankCode: code,
    accountNumberConfirmation: confirmation,
    accountNumber: number,
    accountHolderName: holder,
  };
}

const styles = StyleSheet.create({ account: { flex: 1 } });
