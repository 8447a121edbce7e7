/*
 * Reads the buyer's approvals and spending rules side by side and hands each answer to its own
 * part, so one can show while the other loads or fails. Both reads wait until the buyer is ready.
 * The rules also get their query and a flag that tells whether they are current enough to edit.
 */
import { InlineAlert, QueryState, Section, Stack, useNetworkStatus } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { getProcurementPolicy, listApprovals } from '../api/calls/approvals';
import { useBuyer } from '../session/useBuyer';
import { BuyerQuery } from '../shared/BuyerQuery';
import { ApprovalList } from './ApprovalList';
import { SpendingRules } from './SpendingRules';

/** The orders that wait for somebody's approval, and the rules that make them wait. */
export function ApprovalsCard() {
  const { online } = useNetworkStatus();
  const { key, isReady } = useBuyer();
  // Reads again on every mount, even if a cached answer is still there, since colleagues change
  // both.
  const read = { enabled: isReady, refetchOnMount: 'always' } as const;
  const approvals = useQuery({ queryKey: ['approvals', ...key], queryFn: listApprovals, ...read });
  const policy = useQuery({ queryKey: ['procurement-policy', ...key], queryFn: getProcurementPolicy, ...read });
  // The last answer stays on screen during a new read or after a failed one, but must not be
  // edited then.
  const isFresh = isReady && !policy.isFetching && !policy.isError;
  return (
    <Section title="Orders to approve">
      <Stack>
        <BuyerQuery query={approvals} finding="Finding orders…">
          {(answer) => <ApprovalList approvals={answer.approvals} />}
        </BuyerQuery>
        <QueryState compact query={policy} skeleton={null}>
          {(answer) => <SpendingRules rules={answer} query={policy} isFresh={isFresh} />}
        </QueryState>
        {!online && <InlineAlert>Connect to see orders to approve.</InlineAlert>}
      </Stack>
    </Section>
  );
}
