import { InlineAlert, QueryState } from '@marevo/ui';
import type { ReactNode } from 'react';
import type { Live } from './useLive';

interface LiveStateProps<Answer> {
  live: Live<Answer>;
  /** Said while there is no connection. */
  offline: string;
  children: (answer: Answer) => ReactNode;
}

/** Shows what was last read. It stays during the next read and offline, so that nothing typed in it is lost. */
export const LiveState = <Answer,>({ live: { query, online }, offline, children }: LiveStateProps<Answer>) => (
  <>
    {!online && <InlineAlert>{offline}</InlineAlert>}
    {(online || query.data !== undefined) && <QueryState query={query}>{children}</QueryState>}
  </>
);
