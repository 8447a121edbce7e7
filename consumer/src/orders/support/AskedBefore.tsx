import { InlineAlert } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { joined } from '../../texts/joined';
import { caseStatusText } from '../../texts/supportTexts';
import { supportCasesQuery } from './supportCasesQuery';

/** Names what the support looks into for an order, so that nobody asks for the same help twice, in slightly other words. */
export function AskedBefore({ orderId }: { orderId: string }) {
  const { data } = useQuery(supportCasesQuery);
  const open = data?.filter(({ order_id, status }) => order_id === orderId && status !== 'RESOLVED');
  return open?.map(({ case_id, status, messages }) => {
    const words = messages?.find(({ from }) => from === 'you')?.body;
    return (
      <InlineAlert key={case_id} title="Help was asked for already">
        {joined([words && `“${words}”`, caseStatusText(status)], '\n')}
      </InlineAlert>
    );
  });
}
