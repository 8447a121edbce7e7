import { AnswerAlert, Button, Row, Stack, ThemedText } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { requestAssistedPinHelp } from '../../api/calls/orders';

/** Stands in place of a PIN that is not on the agent's phone. */
export const AssistedPinHelp = ({ orderId }: { orderId: string }) => <PinHelp key={orderId} orderId={orderId} />;

function PinHelp({ orderId }: { orderId: string }) {
  const [outcome, setOutcome] = useState<'requested' | 'failed'>();
  const { busy, run } = useOneAction();
  const ask = () =>
    void run('ask', async () => {
      setOutcome(undefined);
      try {
        await requestAssistedPinHelp(orderId);
        setOutcome('requested');
      } catch {
        setOutcome('failed');
      }
    });
  return (
    <Stack gap={3}>
      <ThemedText>The PIN is not on this device. Ask Marevo for help before handing over the item.</ThemedText>
      {outcome === 'requested' ? (
        <AnswerAlert tone="success">
          Help requested. Marevo must check the handover. Do not confirm receipt until the item is received.
        </AnswerAlert>
      ) : (
        <Row>
          <Button variant="secondary" icon="support" loading={busy} onPress={ask}>
            Get help with PIN
          </Button>
        </Row>
      )}
      {outcome === 'failed' && <AnswerAlert tone="alert">Could not request help. Try again.</AnswerAlert>}
    </Stack>
  );
}
