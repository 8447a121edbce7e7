import { InlineAlert, TOKENS } from '@marevo/ui';
import { isOutcomeUnclear, useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { reportMerchantMerchant } from '../../api/calls/messages';

/** Warns of a shop that keeps breaking the rules, and lets the customer report it. */
export function MerchantWarning({ threadId, text }: { threadId: string; text: string }) {
  const { busy, run } = useOneAction();
  const [report, setReport] = useState<keyof typeof OUTCOMES>();
  const send = () =>
    run('report', async () => {
      setReport(undefined);
      setReport(
        await reportMerchantMerchant(threadId).then(
          () => 'sent',
          (error) => (isOutcomeUnclear(error) ? 'unclear' : 'failed'),
        ),
      );
    });
  return (
    <InlineAlert
      tone="alert"
      action={
        report === 'sent' ? undefined : { label: 'Report this merchant', loading: busy, onPress: () => void send() }
      }
      style={styles.warning}
    >
      {text}
      {report && ` ${OUTCOMES[report]}`}
    </InlineAlert>
  );
}

const OUTCOMES = {
  sent: 'You reported this merchant; Marevo staff will look at it.',
  unclear: 'The report may have gone through. Tap again to send it once more.',
  failed: 'The report was not sent. Try again.',
};

const styles = StyleSheet.create({ warning: { margin: TOKENS.space[2] } });
