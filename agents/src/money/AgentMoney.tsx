import { RequestPayoutCard } from '@marevo/ui';
import { useMemo } from 'react';
import { EarningsReviewCard } from './EarningsReviewCard';
import { InviteAndEarn } from './InviteAndEarn';
import { masterPayouts } from './moneyCalls';

interface AgentMoneyProps {
  /** Names the open workspace. */
  memberKey: string;
  /** Null in the commerce workspace. */
  businessId: string | null;
}

/** What the agent, or a business of theirs, has earned. */
export function AgentMoney({ memberKey, businessId }: AgentMoneyProps) {
  return (
    <>
      {businessId ? (
        <BusinessMoney key={businessId} memberKey={memberKey} businessId={businessId} />
      ) : (
        <InviteAndEarn memberKey={memberKey} />
      )}
      <EarningsReviewCard memberKey={memberKey} businessId={businessId} />
    </>
  );
}

function BusinessMoney({ memberKey, businessId }: { memberKey: string; businessId: string }) {
  const payouts = useMemo(() => masterPayouts(memberKey, businessId), [memberKey, businessId]);
  return <RequestPayoutCard api={payouts} />;
}
