import { Card } from '../../../controls/cards/Card';
import { ThemedText } from '../../../controls/text/ThemedText';
import { Stack } from '../../../layout/Stack';
import type { ReferralEarnings } from './ReferralEarnings';
import { isSome, referralReward, referralTitle, rewardText } from './referralTexts';

interface ReferralEarningsSummaryProps {
  earnings: ReferralEarnings;
  /** One line for each person who came. */
  showReferrals?: boolean;
  testID?: string;
}

/** What the user's invitations have brought. */
export function ReferralEarningsSummary({
  earnings,
  showReferrals = true,
  testID = 'referral-earnings',
}: ReferralEarningsSummaryProps) {
  const { earned, paid, pending, pendingQualification, reversed, referrals } = earnings;
  return (
    <Card testID={testID}>
      <Stack gap={2}>
        <ThemedText variant="heading">Your rewards</ThemedText>
        <ThemedText testID={`${testID}-totals`}>
          {`Earned ${rewardText(earned)} · Paid ${rewardText(paid)} · Not yet withdrawn ${rewardText(pending)}`}
        </ThemedText>
        <ThemedText variant="bodySmall" tone="muted">
          {`Pending (waiting for the order to complete its waiting period): ${rewardText(pendingQualification)}`}
        </ThemedText>
        {isSome(reversed) && (
          <ThemedText variant="bodySmall" tone="muted">{`Reversed after refunds: ${rewardText(reversed)}`}</ThemedText>
        )}
        {showReferrals && referrals.length === 0 && (
          <ThemedText variant="bodySmall" tone="muted">
            Nobody has joined with your invitation yet.
          </ThemedText>
        )}
        {showReferrals &&
          referrals.map((referral) => (
            <Stack key={referral.referral_id} gap={0} testID={`referral-${referral.referral_id}`}>
              <ThemedText>{referralTitle(referral)}</ThemedText>
              <ThemedText variant="bodySmall" tone="muted">
                {referralReward(referral)}
              </ThemedText>
            </Stack>
          ))}
      </Stack>
    </Card>
  );
}
