import {
  AnswerAlert,
  Badge,
  formatDateTime,
  formatDeadline,
  formatUgx,
  lookUp,
  placeText,
  Stack,
  ThemedText,
} from '@marevo/ui';
import { returnPaymentStatus } from '../../../payments/returnPaymentStatus';
import type { ReturnCase } from '../../../records/orders/returnRecords';
import { PERSONAL_RETURN_STATE_LABEL } from '../../../records/orders/returnStateLabels';
import { returnMoneyLabel } from '../partReturns';
import { CancelReturn } from './CancelReturn';
import { HandOver } from './HandOver';
import type { StatusProps } from './StatusProps';
import { useReturnActions } from './useReturnActions';

/** The return of what was bought from a person. */
export function PersonalReturn({ parts, ...props }: StatusProps & { parts: boolean }) {
  const { r } = props;
  const actions = useReturnActions(props);
  const { state, destination, auto_refund_at, return_tracking_number: reference } = r;
  const isRequested = state === 'RETURN_REQUESTED';
  const isClosed = isClosedRequest(r);
  return (
    <Stack gap={3}>
      <Badge tone={r.refund_payout_status === 'PAID' ? 'success' : 'neutral'}>
        {lookUp(PERSONAL_RETURN_STATE_LABEL, state) ?? 'Marevo is checking your return'}
      </Badge>
      <ThemedText variant="subheading">{parts ? returnMoneyLabel(r) : moneyText(r)}</ThemedText>
      {!isClosed && <ThemedText>{`Refund amount: ${formatUgx(r.refund_amount)}`}</ThemedText>}
      {!isClosed && auto_refund_at && r.money_state === 'REFUNDABLE' && (
        <ThemedText>
          {`Refund processing due by ${formatDateTime(auto_refund_at)}. Payment confirmation may follow later.`}
        </ThemedText>
      )}
      {reference && <ThemedText selectable>{`Return reference: ${reference}`}</ThemedText>}
      {isRequested && (
        <ThemedText>
          {`Take it to ${placeText(destination?.name, destination?.address) || 'the return point'} by ${formatDeadline(r.handover_deadline_at)}.`}
        </ThemedText>
      )}
      <HandOver
        {...props}
        description="Ask pickup-point staff for their PIN when handing over the item."
        successText="Item handed over."
      />
      {isRequested && <CancelReturn actions={actions} r={r} isTimeOver={props.isTimeOver} />}
      {actions.problem && <AnswerAlert tone="alert">{actions.problem}</AnswerAlert>}
    </Stack>
  );
}

const isClosedRequest = ({ state }: ReturnCase) => state === 'HANDOVER_EXPIRED' || state === 'RETURN_CANCELLED';

const moneyText = (r: ReturnCase) =>
  returnPaymentStatus(r.money_state, r.refund_payout_status) ??
  (isClosedRequest(r) ? 'No refund for this closed request' : 'Refund follows the return');
