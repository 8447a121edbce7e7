import { InlineAlert, QueryState } from '@marevo/ui';
import type { ReactNode } from 'react';
import type { Live } from './useLive';

interface LiveStateProps<Answer> {
  live: Live<Answer>;
  /** Said while there is no connection. */
  offline: string;
  children: (answer: Answer) => ReactNode;
}

/** What was last read. It stays while it is read again or can't be, and with it what is typed there. */
export const LiveState = <Answer,>({ live: { query, online }, offline, children }: LiveStateProps<Answer>) => (
  <>
    {!online && <InlineAlert>{offline}</InlineAlert>}
    {(online || query.data !== undefined) && <QueryState query={query}>{children}</QueryState>}
  </>
);
