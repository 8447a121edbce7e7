/*
 * Draws the alert for a limited account: the server's headline and explanation, then a fixed text
 * about what still works.
 */
import { InlineAlert, Stack, ThemedText } from '@marevo/ui';
import type { AccountStatusRecord } from '../../records/account/accountStatus';

interface LimitedAccountProps {
  status: AccountStatusRecord;
  /**
   * Passed apart from `status`, where it may be null or missing. The caller has checked it, so the
   * title is sure to be a string.
   */
  headline: string;
}

/**
 * The advice to contact Support is for SUSPENDED alone; the closing text appears in any state.
 */
export const LimitedAccount = ({ status, headline }: LimitedAccountProps) => (
  <InlineAlert tone="alert" title={headline}>
    <Stack gap={2}>
      {status.explanation && <ThemedText>{status.explanation}</ThemedText>}
      {status.account_state === 'SUSPENDED' && (
        <ThemedText>Contact Marevo Support to ask about your account.</ThemedText>
      )}
      <ThemedText>
        You can still sign in, see your account and orders, receive orders already on the way, and contact Support.
        Placing new orders and payments is paused.
      </ThemedText>
    </Stack>
  </InlineAlert>
);
