import { Card } from '../../controls/cards/Card';
import { ListGroup } from '../../controls/lists/ListGroup';
import { ListRow } from '../../controls/lists/ListRow';
import { FittingText } from '../../controls/text/FittingText';
import { ThemedText } from '../../controls/text/ThemedText';
import { codeWords } from '../../format/codeText';
import { formatDate } from '../../format/formatDate';
import { Stack } from '../../layout/Stack';
import type { BdpDashboard, RegisteredReferral } from './BdpDashboard';
import { ReferralEarningsSummary } from './referrals/ReferralEarningsSummary';
import { channelTitle, rewardText } from './referrals/referralTexts';

const MAX_NOTICES = 10;

interface PartnerEarningsProps {
  dashboard: BdpDashboard;
  agentMode: boolean;
  moneyOnly: boolean;
  testID: string;
}

/** What an active partner has earned, who came, and news of the programme. */
export function PartnerEarnings({ dashboard, agentMode, moneyOnly, testID }: PartnerEarningsProps) {
  const { payouts, earnings, referrals, notices } = dashboard;
  return (
    <>
      {agentMode && payouts && (
        <Card>
          <ThemedText variant="label" tone="muted">
            Money you can withdraw
          </ThemedText>
          <FittingText variant="metric">{rewardText(payouts.availableBalance)}</FittingText>
        </Card>
      )}
      <ReferralEarningsSummary earnings={earnings} showReferrals={!moneyOnly} testID={`${testID}-earnings`} />
      {!agentMode && referrals && referrals.length > 0 && <RegisteredReferrals referrals={referrals} />}
      {!moneyOnly && notices.length > 0 && (
        <Card>
          <Stack gap={2}>
            <ThemedText variant="heading">Updates</ThemedText>
            {notices.slice(0, MAX_NOTICES).map(({ notice_id, title, body }) => (
              <ThemedText key={notice_id}>{`${title}: ${body}`}</ThemedText>
            ))}
          </Stack>
        </Card>
      )}
    </>
  );
}

function RegisteredReferrals({ referrals }: { referrals: RegisteredReferral[] }) {
  return (
    <ListGroup title="Referred registrations">
      {referrals.map(({ referral_id, invite_channel, status, registered_at }) => {
        const state = codeWords(status);
        const subtitle = registered_at ? `${state} · ${formatDate(registered_at)}` : state;
        return <ListRow key={referral_id} title={channelTitle(invite_channel)} subtitle={subtitle} />;
      })}
    </ListGroup>
  );
}
