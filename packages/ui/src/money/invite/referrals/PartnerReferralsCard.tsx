import { share } from '@marevo/device';
import { Button } from '../../../controls/buttons/Button';
import { Card } from '../../../controls/cards/Card';
import { InlineAlert } from '../../../controls/cards/InlineAlert';
import { ThemedText } from '../../../controls/text/ThemedText';
import { formatUgx } from '../../../format/formatUgx';
import { Stack } from '../../../layout/Stack';
import { usePartnerReferrals } from './usePartnerReferrals';

interface PartnerReferralsCardProps {
  /** Returns the parsed JSON. */
  fetchJson: (path: string) => Promise<unknown>;
  base: string;
  testID?: string;
}

/** The invite code of a partner, to share, and what it has brought. */
export function PartnerReferralsCard({ fetchJson, base, testID = 'partner-referrals' }: PartnerReferralsCardProps) {
  const { invite, earnings, failed } = usePartnerReferrals(fetchJson, base);
  if (failed) return <InlineAlert tone="alert">Could not load your invite code.</InlineAlert>;
  if (!invite) return null;
  const { code, rewardsEnabled, windowMonths, applicationHint, shareText } = invite;
  const rewarded = rewardsEnabled.customers || rewardsEnabled.merchants || rewardsEnabled.riders;
  return (
    <Card testID={testID}>
      <Stack gap={2}>
        <ThemedText variant="heading">Invite and earn</ThemedText>
        <ThemedText selectable>{`Your code: ${code}`}</ThemedText>
        <ThemedText variant="bodySmall" tone="muted">
          {rewarded
            ? `You earn a share of Marevo's revenue from people you invite for ${windowMonths} months, paid to your payout account.`
            : 'There are no invite rewards at the moment; you can still share Marevo.'}
        </ThemedText>
        <ThemedText variant="bodySmall" tone="muted">
          {applicationHint}
        </ThemedText>
        <Button variant="secondary" onPress={() => void share.text({ message: shareText }).catch(() => undefined)}>
          Share invite
        </Button>
        {earnings && (rewarded || Number(earnings.earned) !== 0) && (
          <>
            <ThemedText>
              {`Invited: ${earnings.referrals.length} · Earned: ${formatUgx(earnings.earned)} · Not yet paid: ${formatUgx(earnings.pending)}`}
            </ThemedText>
            {earnings.carried_forward && (
              <ThemedText variant="bodySmall" tone="muted">
                {`Paid monthly once it reaches ${formatUgx(earnings.minimum_payout)}; smaller amounts carry forward.`}
              </ThemedText>
            )}
          </>
        )}
      </Stack>
    </Card>
  );
}
