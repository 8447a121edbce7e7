import { useRef, useState } from 'react';
import { Button } from '../../../controls/buttons/Button';
import { Badge } from '../../../controls/cards/Badge';
import { Card } from '../../../controls/cards/Card';
import { ThemedText } from '../../../controls/text/ThemedText';
import { IntoView } from '../../../layout/IntoView';
import { Row } from '../../../layout/Row';
import { Stack } from '../../../layout/Stack';
import { pickImage } from '../../../media/pickImage';
import { useOneAction } from '../../../writes/useOneAction';
import { CheckedItem } from './CheckedItem';
import type { HandoverCardProps } from './handover';
import { handoverCheck, isComplete, NO_FINDINGS, takesRefusedParcel } from './handoverCheck';
import { HANDOVER_STATUS_LABEL, labelOf, partyName } from './handoverLabels';
import { ReceiverPinBlock } from './ReceiverPinBlock';
import { useReceiverPin } from './useReceiverPin';

/** For the receiver: checks each parcel, and gets the PIN that the sender needs. */
export function IncomingCard({ h, api, online, guided, counter, onDone, onError }: HandoverCardProps) {
  const { handover_id: id, items } = h;
  const [findings, setFindings] = useState(NO_FINDINGS);
  const [photos, setPhotos] = useState<Record<string, number>>(() =>
    Object.fromEntries(items.map((item) => [item.item_id, item.photos?.length ?? 0])),
  );
  const { running, busy, run } = useOneAction();
  const pin = useReceiverPin({ guided, counter, online });
  const mayAct = useRef(online);
  mayAct.current = online;
  const isSending = running === 'check';
  const isLocked = pin.held !== undefined || isSending;
  const sender = partyName(h.sender);
  const takesRefused = takesRefusedParcel(h, findings);
  const isPinShown = pin.held !== undefined && !pin.isExpired && !takesRefused;
  const canSend = isComplete(h, findings) && (!guided || items.length > 0) && !pin.held && !busy && online;

  const send = () =>
    void run('check', async () => {
      let answer: Awaited<ReturnType<typeof api.decide>>;
      try {
        answer = await api.decide(id, handoverCheck(h, findings));
      } catch (error) {
        onError(error);
        return;
      }
      if (!answer.handover_pin || (counter && !mayAct.current)) {
        onDone(`${labelOf(HANDOVER_STATUS_LABEL, answer.status)}.`);
        return;
      }
      pin.hold({ pin: answer.handover_pin, expiresAt: answer.handover_pin_expires_at });
      if (guided) onDone('Read your PIN to the sender. Custody has not moved yet.', true);
    });
  const addPhoto = (itemId: string) =>
    void run(itemId, async () => {
      try {
        const photo = await pickImage();
        const answer = photo && (await api.addPhoto?.(id, itemId, photo.base64));
        const taken = answer?.items.find(({ item_id }) => item_id === itemId);
        if (taken) setPhotos((known) => ({ ...known, [itemId]: taken.photos?.length ?? 0 }));
      } catch (error) {
        onError(error);
      }
    });
  const markAllReceived = () =>
    setFindings({ ...findings, decisions: Object.fromEntries(items.map((item) => [item.item_id, 'RECEIVED'])) });

  return (
    <Card>
      <Stack gap={4} evenButtons>
        <Row wrap justify="space-between">
          <ThemedText variant="subheading">{`From ${sender}`}</ThemedText>
          <Badge>{labelOf(HANDOVER_STATUS_LABEL, h.status)}</Badge>
        </Row>
        {counter || items.some(({ parcel }) => parcel?.build_intake) ? (
          <ThemedText>
            Check each parcel. If it cannot fit here, do not take it. Ask Marevo or ask the sender to cancel the
            handover.
          </ThemedText>
        ) : guided ? (
          <ThemedText>Check each parcel before selecting Received.</ThemedText>
        ) : (
          <Button
            size="sm"
            variant="secondary"
            disabled={isLocked}
            testID={`all-received-${id}`}
            onPress={markAllReceived}
          >
            Mark all received
          </Button>
        )}
        {items.map((item) => (
          <CheckedItem
            key={item.item_id}
            item={item}
            decision={findings.decisions[item.item_id]}
            note={findings.notes[item.item_id] ?? ''}
            photos={photos[item.item_id] ?? item.photos?.length ?? 0}
            counter={counter}
            isLocked={isLocked}
            canAct={online && !isLocked}
            isAddingPhoto={running === item.item_id}
            canAddPhoto={online && !isLocked && !busy}
            onDecide={(decision) =>
              setFindings({ ...findings, decisions: { ...findings.decisions, [item.item_id]: decision } })
            }
            onNote={(note) => setFindings({ ...findings, notes: { ...findings.notes, [item.item_id]: note } })}
            onAddPhoto={api.addPhoto && (() => addPhoto(item.item_id))}
          />
        ))}
        {isSending && (
          <ThemedText variant="caption" tone="muted">
            Sending… not confirmed until the server accepts.
          </ThemedText>
        )}
        {isPinShown && pin.held ? (
          <IntoView>
            <ReceiverPinBlock
              handoverId={id}
              sender={sender}
              pin={pin.held}
              onClose={() => {
                pin.drop();
                onDone('Waiting for the sender to enter your PIN. Custody moves only when the server confirms.', true);
              }}
            />
          </IntoView>
        ) : (
          <Button loading={isSending} disabled={!canSend} testID={`confirm-${id}`} onPress={send}>
            {h.awaiting_sender_pin ? 'Show a new PIN' : 'Confirm check and show PIN'}
          </Button>
        )}
        {pin.isExpired && (
          <Button variant="secondary" onPress={pin.drop}>
            PIN expired. Check and show a new PIN.
          </Button>
        )}
        {pin.held && !pin.isExpired && takesRefused && (
          <Button variant="secondary" onPress={pin.drop}>
            Close old PIN and review again
          </Button>
        )}
      </Stack>
    </Card>
  );
}
