import { InlineAlert, QueryState } from '@marevo/ui';
import { useCapabilityState } from '../session/capabilities';
import { Finding } from './Finding';

/** For a member who may open nothing here. Only the server's answer can say so, not a read that has failed. */
export const NoAccess = () => (
  <QueryState query={useCapabilityState().query} skeleton={<Finding text="Opening wholesale…" />}>
    {() => (
      <InlineAlert>
        Wholesale access is not available to this account. Contact Marevo Support if you need help.
      </InlineAlert>
    )}
  </QueryState>
);
