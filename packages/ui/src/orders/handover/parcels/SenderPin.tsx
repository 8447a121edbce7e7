import { useState } from 'react';
import { Button } from '../../../controls/buttons/Button';
import { ThemedText } from '../../../controls/text/ThemedText';
import { Row } from '../../../layout/Row';
import { PinInput } from '../../../media/PinInput';
import { useOneAction } from '../../../writes/useOneAction';
import { isPast } from '../isPast';
import { useServerClock } from '../useServerClock';
import type { HandoverCardProps } from './handover';
import { HANDOVER_STATUS_LABEL, labelOf, partyName } from './handoverLabels';

/** The sender of a handover that waits: enters the receiver's PIN, or takes the parcels back. */
export function SenderPin({ h, api, online, guided, onDone, onError }: HandoverCardProps) {
  const { handover_id: id, awaiting_sender_pin: isChecked } = h;
  const [pin, setPin] = useState('');
  const { running, busy, run } = useOneAction();
  const now = useServerClock(guided && h.pin?.expires_at != null);
  const isLive = Boolean(isChecked) && h.pin?.state === 'ACTIVE' && !isPast(h.pin.expires_at, now);
  const receiver = partyName(h.receiver);

  const confirm = () =>
    void run('confirm', async () => {
      try {
        const { status } = await api.confirmPin(id, pin);
        onDone(confirmedText(status, receiver));
      } catch (error) {
        onError(error);
      }
      setPin('');
    });
  const cancel = () =>
    void run('cancel', async () => {
      try {
        await api.cancel(id);
        onDone('Handover cancelled. The parcels stay with you.');
      } catch (error) {
        onError(error);
      }
    });

  return (
    <>
      <ThemedText>
        {isChecked
          ? `${receiver} has checked the parcels. Enter the PIN they read to you.`
          : `Waiting for ${receiver} to check each parcel and show you their PIN.`}
      </ThemedText>
      {!guided || isLive ? (
        <PinInput
          id={`pin-${id}`}
          label="Receiver's 4-digit PIN"
          value={pin}
          onChange={(typed) => running !== 'confirm' && setPin(typed)}
        />
      ) : (
        isChecked && <ThemedText>Ask the receiver for a new PIN.</ThemedText>
      )}
      {running === 'confirm' && (
        <ThemedText variant="caption" tone="muted">
          Checking… not handed over until the server confirms.
        </ThemedText>
      )}
      <Row gap={2} evenButtons>
        <Button
          loading={running === 'confirm'}
          disabled={!online || busy || pin.length !== 4 || (guided && !isLive)}
          testID={`confirm-pin-${id}`}
          onPress={confirm}
        >
          Confirm with PIN
        </Button>
        <Button
          variant="secondary"
          loading={running === 'cancel'}
          disabled={!online || busy}
          testID={`cancel-${id}`}
          onPress={cancel}
        >
          Cancel handover
        </Button>
      </Row>
    </>
  );
}

function confirmedText(status: string, receiver: string): string {
  if (status !== 'COMPLETED' && status !== 'PARTIALLY_ACCEPTED') {
    return 'Handover not confirmed. Check parcel custody and contact Marevo if needed.';
  }
  const rest = status === 'PARTIALLY_ACCEPTED' ? '; the rest stay with you and Marevo Operations was told' : '';
  return `${labelOf(HANDOVER_STATUS_LABEL, status)}. Received parcels are now with ${receiver}${rest}.`;
}
