import { StyleSheet } from 'react-native';
import { Button } from '../../controls/buttons/Button';
import { Badge, type BadgeTone } from '../../controls/cards/Badge';
import { Card } from '../../controls/cards/Card';
import { ConfirmButton } from '../../controls/dialogs/ConfirmButton';
import { ThemedText } from '../../controls/text/ThemedText';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';
import { useKeptForm } from '../../writes/forms/useKeptForm';
import { ChangeNumber } from './ChangeNumber';
import { describeAccount } from './describeAccount';
import type { FinancialAccount } from './FinancialAccount';
import type { FinancialAccountsApi, MobileMoneyBody } from './FinancialAccountsApi';
import { showsAccount } from './showsAccount';
import type { useAccountList } from './useAccountList';

const ACCOUNT_VERIFICATION_LABEL: Record<string, { text: string; tone: BadgeTone }> = {
  VERIFIED: { text: 'Verified', tone: 'healthy' },
  UNVERIFIED: { text: 'Not yet verified', tone: 'neutral' },
  NOT_AVAILABLE: { text: 'Cannot be verified yet', tone: 'neutral' },
};

interface AccountCardProps {
  account: FinancialAccount;
  api: FinancialAccountsApi;
  list: ReturnType<typeof useAccountList>;
  payout: boolean;
  needsCode: boolean;
  /** The row for a new number is open. */
  changing: boolean;
  onChanging: (changing: boolean) => void;
}

export function AccountCard({ account, api, list, payout, needsCode, changing, onChanging }: AccountCardProps) {
  const { id, isDefault, accountHolderName, accountType } = account;
  const network = account.provider || 'MTN';
  const { accounts, running, busy, act } = list;
  const { replace } = api;
  const number = useKeptForm(['new number', api.owner, id], { msisdn: '' });
  const name = describeAccount(account);
  // The one that was added with a code gets the money. Any other says why it doesn't.
  const verification = needsCode && isDefault ? undefined : account.verification;
  const verified = verification && ACCOUNT_VERIFICATION_LABEL[verification.status];

  const prefer = () =>
    act({
      name: `prefer ${id}`,
      sends: 'DEFAULT',
      send: () => api.setDefault(id),
      isDone: (now) => now.some((one) => one.id === id && one.isDefault),
    });
  const remove = () =>
    act({
      name: `remove ${id}`,
      sends: 'REMOVE',
      send: () => api.remove(id),
      isDone: (now) => now.every((one) => one.id !== id),
    });
  const changeNumber = () => {
    const { msisdn } = number.values;
    const body: MobileMoneyBody = { accountType: 'MOBILE_MONEY', provider: network, msisdn: msisdn.trim() };
    return act({
      name: `replace ${id}`,
      sends: body,
      form: number,
      send: async () => replace?.(id, body),
      isDone: showsAccount(accounts, body),
      close: () => onChanging(false),
    });
  };

  return (
    <Card testID={`financial-account-${id}`}>
      <Stack gap={2}>
        <ThemedText style={styles.name}>{name}</ThemedText>
        {(isDefault || verified) && (
          <Row gap={2} wrap>
            {isDefault && <Badge tone="healthy">{defaultLabel(payout, needsCode)}</Badge>}
            {verified && <Badge tone={verified.tone}>{verified.text}</Badge>}
          </Row>
        )}
        {accountHolderName && <ThemedText variant="bodySmall">{accountHolderName}</ThemedText>}
        {verification?.basis && (
          <ThemedText variant="caption" tone="muted">
            {verification.basis}
          </ThemedText>
        )}
        {/* The account that money goes to has no buttons: the user can only put another one in its place. */}
        {!(payout && isDefault) && (
          <Row gap={2} evenButtons>
            {!isDefault && !needsCode && (
              <Button
                variant="secondary"
                size="sm"
                loading={running === `prefer ${id}`}
                disabled={busy}
                onPress={() => void prefer()}
                testID={`financial-account-default-${id}`}
              >
                {payout ? 'Send money here' : 'Use this number'}
              </Button>
            )}
            {!payout && replace && accountType === 'MOBILE_MONEY' && (
              <Button
                variant="secondary"
                size="sm"
                disabled={busy}
                onPress={() => {
                  number.clear();
                  onChanging(!changing);
                }}
                testID={`financial-account-change-${id}`}
              >
                {changing ? 'Cancel' : 'Change number'}
              </Button>
            )}
            <ConfirmButton
              variant="danger"
              size="sm"
              loading={running === `remove ${id}`}
              disabled={busy}
              onPress={() => void remove()}
              testID={`financial-account-remove-${id}`}
              confirm={{
                title: 'Remove this account?',
                body: `${removedText(name, payout)} Past payments are not changed.`,
                confirmLabel: 'Remove',
              }}
            >
              Remove
            </ConfirmButton>
          </Row>
        )}
        {changing && (
          <ChangeNumber
            id={id}
            network={network}
            saving={running === `replace ${id}`}
            busy={busy}
            msisdn={number.values.msisdn}
            onType={(msisdn) => number.change({ msisdn })}
            onSave={() => void changeNumber()}
          />
        )}
      </Stack>
    </Card>
  );
}

const removedText = (name: string, payout: boolean): string =>
  payout ? `You can no longer have money sent to ${name}.` : `${name} will no longer be offered when you pay.`;

function defaultLabel(payout: boolean, needsCode: boolean): string {
  if (needsCode) return 'Payout account';
  return payout ? 'Default' : 'Preferred';
}

const styles = StyleSheet.create({ name: { fontWeight: '700' } });
