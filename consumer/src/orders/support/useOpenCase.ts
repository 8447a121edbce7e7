import { serverNow } from '@marevo/ui';
import { useRef } from 'react';
import { listSupportCases, type openSupportCase } from '../../api/calls/support';
import { checkedWrite } from '../lines/checkedWrite';

type Opened = Awaited<ReturnType<typeof openSupportCase>>;

/** The server tells its time in whole seconds. */
const CLOCK_SLACK_MS = 5000;

/**
 * Gives a matter to a person, which opens a case. The calls take no request key, and an agent can't open the customer's
 * list of cases: where an answer was lost, the case is looked for there, also before the same text is sent again.
 */
export function useOpenCase(): (text: string, send: () => Promise<Opened>) => Promise<Opened> {
  const last = useRef<{ text: string; sendOnce: (send: () => Promise<Opened>) => Promise<Opened> }>(undefined);
  return (text, send) => {
    if (last.current?.text !== text) {
      const since = serverNow() - CLOCK_SLACK_MS;
      last.current = { text, sendOnce: checkedWrite<Opened>(() => findCase(text, since)) };
    }
    return last.current.sendOnce(send);
  };
}

async function findCase(text: string, since: number): Promise<Opened | undefined> {
  const cases = await listSupportCases();
  return cases.find(({ messages }) =>
    messages?.some(({ from, body, created_at }) => from === 'you' && body === text && Date.parse(created_at) >= since),
  );
}
