import { AnswerAlert, EnterHandoverPin, type HandoverPlace, ThemedText } from '@marevo/ui';
import { arrivedAnyway, isOutcomeUnclear } from '@marevo/ui/writes';
import { useState } from 'react';
import { handOverReturn } from '../../../api/calls/returns';
import { isAssistedCommerce } from '../../../api/clientSession';
import type { ReturnCase } from '../../../records/orders/returnRecords';
import { Muted } from '../../Muted';
import { readReturn } from '../orderReturnsQuery';
import type { StatusProps } from './StatusProps';

interface HandOverProps extends StatusProps {
  description: string;
  successText: string;
}

const NOT_HANDED_OVER = ['RETURN_REQUESTED', 'HANDOVER_EXPIRED', 'RETURN_CANCELLED'];

const isHandedOver = (now?: ReturnCase) => now !== undefined && !NOT_HANDED_OVER.includes(now.state);

/**
 * At the return point, staff check the item and read out their PIN, which is typed here. After the handover, the same
 * place says that it is done.
 */
export function HandOver({ orderId, r, onChanged, description, successText }: HandOverProps) {
  const [isSent, setSent] = useState(false);
  const caseId = r.return_case_id;
  const findHandedOver = async () => isHandedOver(await readReturn(orderId, caseId));
  const confirm = async (pin: string, place: HandoverPlace) => {
    setSent(true);
    try {
      await handOverReturn(caseId, { pin, ...place }).catch((error) =>
        arrivedAnyway(error, findHandedOver, isOutcomeUnclear),
      );
    } finally {
      // Even after a failure, an earlier try may have arrived. If this read fails, too, it is tried again online.
      void onChanged();
    }
  };
  if (r.state !== 'RETURN_REQUESTED') {
    return isSent && isHandedOver(r) && <AnswerAlert tone="success">{successText}</AnswerAlert>;
  }
  return (
    <EnterHandoverPin
      title="Hand the item over"
      description={description}
      buttonLabel="Item handed over"
      successText={successText}
      confirm={confirm}
    >
      {isAssistedCommerce() && (
        <ThemedText>
          Write down the place and the time for the customer. Go along, or have the customer call you from there with
          the PIN. Their own Marevo app takes it, too.
        </ThemedText>
      )}
      <Muted text="Your location is sent with the PIN: your phone may ask you to allow it." />
    </EnterHandoverPin>
  );
}
