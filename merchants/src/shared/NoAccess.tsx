import { InlineAlert, QueryState } from '@marevo/ui';
import { useCapabilityState } from '../session/capabilities';
import { Finding } from './Finding';

/** For a member to whom nothing is open: only the server can tell that it is so, and not a read that has failed. */
export const NoAccess = () => (
  <QueryState query={useCapabilityState().query} skeleton={<Finding text="Opening wholesale…" />}>
    {() => (
      <InlineAlert>
        Wholesale access is not available to this account. Contact Marevo Support if you need help.
      </InlineAlert>
    )}
  </QueryState>
);
