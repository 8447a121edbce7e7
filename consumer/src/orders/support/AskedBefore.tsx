import { InlineAlert } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useWhileShown } from '../../navigation/useWhileShown';
import { joined } from '../../texts/joined';
import { caseStatusText } from '../../texts/supportTexts';
import { followCaseText } from './followCaseText';
import { supportCasesQuery } from './supportCasesQuery';

interface AskedBeforeProps {
  orderId: string;
  /** The page says already where the answer is. */
  withoutWhere: boolean;
  onOpenCase?: (caseId: string) => void;
}

/** Names what the support looks into for an order, so that nobody asks for the same help twice, in slightly other words. */
export function AskedBefore({ orderId, withoutWhere, onOpenCase }: AskedBeforeProps) {
  const { data = [] } = useQuery({ ...supportCasesQuery, enabled: useWhileShown() });
  const cases = data.filter(({ order_id }) => order_id === orderId);
  const open = cases.filter(({ status }) => status !== 'RESOLVED');
  const toCase = (caseId: string) => onOpenCase && { label: 'Open my support case', onPress: () => onOpenCase(caseId) };
  const [newest] = cases.sort((a, b) => Date.parse(b.updated_at) - Date.parse(a.updated_at));
  // The customer may still wait for an answer that is there. Their words are gone: they may be about the agent beside them.
  if (open.length === 0 && newest) {
    return (
      <InlineAlert tone="warning" title="Help was asked for already" action={toCase(newest.case_id)}>
        {joined([caseStatusText('RESOLVED'), !withoutWhere && followCaseText()], '\n')}
      </InlineAlert>
    );
  }
  return open.map(({ case_id, status, messages }) => {
    const words = messages?.find(({ from }) => from === 'you')?.body;
    return (
      <InlineAlert key={case_id} tone="warning" title="Help was asked for already" action={toCase(case_id)}>
        {joined([words && `“${words}”`, caseStatusText(status)], '\n')}
      </InlineAlert>
    );
  });
}
