import { InlineAlert } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import type { SupportCaseRecord } from '../../api/calls/support';
import { isAssistedCommerce } from '../../api/clientSession';
import { joined } from '../../texts/joined';
import { caseStatusText, SUPPORT_COPY } from '../../texts/supportTexts';
import { supportCasesQuery } from './supportCasesQuery';

/** Names what the support looks into for an order, so that nobody asks for the same help twice, in slightly other words. */
export function AskedBefore({ orderId }: { orderId: string }) {
  const { data } = useQuery(supportCasesQuery);
  return toldCases(data?.filter(({ order_id }) => order_id === orderId)).map(({ case_id, status, messages }) => {
    const words = messages?.find(({ from }) => from === 'you')?.body;
    const answer = isAssistedCommerce() ? SUPPORT_COPY.followCaseAssisted : SUPPORT_COPY.followCase;
    return (
      <InlineAlert key={case_id} title="Help was asked for already">
        {joined([words && `“${words}”`, caseStatusText(status), status === RESOLVED && answer], '\n')}
      </InlineAlert>
    );
  });
}

const RESOLVED = 'RESOLVED';

/** The open cases or, if there are none, the one that was answered last: its user may still wait for that answer. */
function toldCases(cases: readonly SupportCaseRecord[] = []): SupportCaseRecord[] {
  const open = cases.filter(({ status }) => status !== RESOLVED);
  if (open.length > 0) return open;
  return [...cases].sort((one, other) => (one.updated_at < other.updated_at ? 1 : -1)).slice(0, 1);
}
