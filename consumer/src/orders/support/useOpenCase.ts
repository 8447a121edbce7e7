import { serverNow } from '@marevo/ui';
import { useRef } from 'react';
import { listSupportCases, openSupportCase } from '../../api/calls/support';
import { checkedWrite } from '../lines/checkedWrite';

type Opened = Awaited<ReturnType<typeof openSupportCase>>;

/** The server tells its time in whole seconds. */
const CLOCK_SLACK_MS = 5000;

/**
 * Opens a support case. The call takes no request key, and an agent can't open the customer's list of cases: where an
 * answer was lost, the case is looked for there, also before the same text is sent again.
 */
export function useOpenCase(orderId?: string): (text: string) => Promise<Opened> {
  const last = useRef<{ text: string; open: () => Promise<Opened> }>(undefined);
  return (text) => {
    if (last.current?.text !== text) {
      const since = serverNow() - CLOCK_SLACK_MS;
      const send = checkedWrite<Opened>(() => findCase(text, since));
      last.current = { text, open: () => send(() => openSupportCase({ text, orderId })) };
    }
    return last.current.open();
  };
}

async function findCase(text: string, since: number): Promise<Opened | undefined> {
  const cases = await listSupportCases();
  return cases.find(({ messages = [] }) =>
    messages.some(({ from, body, created_at }) => from === 'you' && body === text && Date.parse(created_at) >= since),
  );
}
