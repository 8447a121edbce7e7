/*
 * Shows the warning text with a button for reporting the shop. After a successful report, the
 * button gives way to a confirmation; after a failure, the problem is added to the text and the
 * button stays for another try.
 */
import { InlineAlert, TOKENS } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { reportMerchantMerchant } from '../../api/calls/messages';
import { reportProblem } from '../../shared/reportProblem';

/** Warns of a shop that keeps breaking the rules, and lets the customer report it. */
export function MerchantWarning({ threadId, text }: { threadId: string; text: string }) {
  const { busy, run, problem } = useOneAction(reportProblem);
  // Lives only as long as this component, so the button is offered again after a remount.
  const [isSent, setSent] = useState(false);
  const send = () =>
    run('report', async () => {
      await reportMerchantMerchant(threadId);
      // Reached only if the report went through, because a rejected call skips it.
      setSent(true);
    });
  return (
    <InlineAlert
      tone="alert"
      action={isSent ? undefined : { label: 'Report this merchant', loading: busy, onPress: () => void send() }}
      style={styles.warning}
    >
      {text}
      {isSent && ' You reported this merchant; Marevo staff will look at it.'}
      {problem && ` ${problem}`}
    </InlineAlert>
  );
}

const styles = StyleSheet.create({ warning: { margin: TOKENS.space[2] } });
