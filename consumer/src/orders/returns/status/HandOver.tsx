import { EnterHandoverPin, type HandoverPlace } from '@marevo/ui';
import { arrivedAnyway, isOutcomeOpen } from '@marevo/ui/writes';
import { handOverReturn } from '../../../api/calls/returns';
import { readReturn } from '../orderReturnsQuery';
import type { StatusProps } from './StatusProps';

interface HandOverProps extends StatusProps {
  description: string;
  successText: string;
}

const NOT_HANDED_OVER = ['RETURN_REQUESTED', 'HANDOVER_EXPIRED', 'RETURN_CANCELLED'];

/** At the return point, staff check the item and read out their PIN. */
export function HandOver({ orderId, r, onChanged, description, successText }: HandOverProps) {
  const caseId = r.return_case_id;
  const isHandedOver = async () => {
    const now = await readReturn(orderId, caseId);
    return now !== undefined && !NOT_HANDED_OVER.includes(now.state);
  };
  const confirm = (pin: string, place: HandoverPlace) =>
    handOverReturn(caseId, { pin, ...place }).catch((error) => arrivedAnyway(error, isHandedOver, isOutcomeOpen));
  return (
    <EnterHandoverPin
      title="Hand the item over"
      description={description}
      buttonLabel="Item handed over"
      successText={successText}
      confirm={confirm}
      onDone={() => void onChanged()}
    />
  );
}
