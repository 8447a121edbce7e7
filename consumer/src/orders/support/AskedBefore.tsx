import { InlineAlert } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { joined } from '../../texts/joined';
import { caseStatusText } from '../../texts/supportTexts';
import { followCaseText } from './followCaseText';
import { supportCasesQuery } from './supportCasesQuery';

interface AskedBeforeProps {
  orderId: string;
  /** The page says already where the answer is. */
  withoutWhere: boolean;
}

/** Names what the support looks into for an order, so that nobody asks for the same help twice, in slightly other words. */
export function AskedBefore({ orderId, withoutWhere }: AskedBeforeProps) {
  const { data = [] } = useQuery(supportCasesQuery);
  const cases = data.filter(({ order_id }) => order_id === orderId);
  const open = cases.filter(({ status }) => status !== 'RESOLVED');
  // The customer may still wait for an answer that is there. Their words are gone: they may be about the agent beside them.
  if (open.length === 0 && cases.length > 0) {
    return (
      <InlineAlert tone="warning" title="Help was asked for already">
        {joined([caseStatusText('RESOLVED'), !withoutWhere && followCaseText()], '\n')}
      </InlineAlert>
    );
  }
  return open.map(({ case_id, status, messages }) => {
    const words = messages?.find(({ from }) => from === 'you')?.body;
    return (
      <InlineAlert key={case_id} tone="warning" title="Help was asked for already">
        {joined([words && `“${words}”`, caseStatusText(status)], '\n')}
      </InlineAlert>
    );
  });
}
