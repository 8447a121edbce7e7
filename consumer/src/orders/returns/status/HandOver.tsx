import { AnswerAlert, EnterHandoverPin, type HandoverPlace, ThemedText } from '@marevo/ui';
import { arrivedAnyway, isOutcomeUnclear } from '@marevo/ui/writes';
import { useState } from 'react';
import { handOverReturn } from '../../../api/calls/returns';
import { isAssistedCommerce } from '../../../api/clientSession';
import { Muted } from '../../Muted';
import { readReturn } from '../orderReturnsQuery';
import type { StatusProps } from './StatusProps';

interface HandOverProps extends StatusProps {
  description: string;
  successText: string;
}

const NOT_HANDED_OVER = ['RETURN_REQUESTED', 'HANDOVER_EXPIRED', 'RETURN_CANCELLED'];

/** At the return point, staff check the item and read out their PIN. Who has handed it over reads so in the same place. */
export function HandOver({ orderId, r, onChanged, description, successText }: HandOverProps) {
  const [isDone, setDone] = useState(false);
  const caseId = r.return_case_id;
  const isHandedOver = async () => {
    const now = await readReturn(orderId, caseId);
    return now !== undefined && !NOT_HANDED_OVER.includes(now.state);
  };
  const confirm = (pin: string, place: HandoverPlace) =>
    handOverReturn(caseId, { pin, ...place }).catch((error) => arrivedAnyway(error, isHandedOver, isOutcomeUnclear));
  if (r.state !== 'RETURN_REQUESTED') return isDone && <AnswerAlert tone="success">{successText}</AnswerAlert>;
  return (
    <EnterHandoverPin
      title="Hand the item over"
      description={description}
      buttonLabel="Item handed over"
      successText={successText}
      confirm={confirm}
      onDone={() => {
        setDone(true);
        void onChanged();
      }}
    >
      {isAssistedCommerce() && (
        <ThemedText>
          Go along, or have the customer call you from there with the PIN. Their own Marevo app takes it, too.
        </ThemedText>
      )}
      <Muted text="Your location is sent with the PIN: your phone may ask you to allow it." />
    </EnterHandoverPin>
  );
}
