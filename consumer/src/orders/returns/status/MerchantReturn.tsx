import {
  AnswerAlert,
  Badge,
  Button,
  countOf,
  formatDeadline,
  formatUgx,
  IntoView,
  lookUp,
  placeText,
  Stack,
  ThemedText,
} from '@marevo/ui';
import { returnPaymentStatus } from '../../../payments/returnPaymentStatus';
import type { ReturnCase } from '../../../records/orders/returnRecords';
import { PART_RETURN_STATE_LABEL, RETURN_STATE_LABEL } from '../../../records/orders/returnStateLabels';
import { Muted } from '../../Muted';
import { PackagingBlock } from '../blocks/PackagingBlock';
import { returnMoneyLabel } from '../partReturns';
import { CancelReturn } from './CancelReturn';
import { ComingBack } from './ComingBack';
import { HandOver } from './HandOver';
import { PartPhotos } from './PartPhotos';
import { ReturnDetails } from './ReturnDetails';
import { ReturnEvidenceUpload } from './ReturnEvidenceUpload';
import { isOffered } from './returnActions';
import type { StatusProps } from './StatusProps';
import { useReturnActions } from './useReturnActions';

/** The return of what a shop has sold. */
export function MerchantReturn({ parts, ...props }: StatusProps & { parts: boolean }) {
  const { r, product } = props;
  const actions = useReturnActions(props);
  const { running, busy, problem, isRefundSent, sendRefund } = actions;
  const { state, quantity, destination, packaging, refund_amount } = r;
  const isRequested = state === 'RETURN_REQUESTED';
  const money = returnPaymentStatus(r.money_state, r.refund_payout_status);
  const reason = shownReason(r);
  const place = placeText(destination?.name, destination?.address);

  return (
    <Stack gap={3} evenButtons>
      <Badge tone={r.refund_payout_status === 'PAID' ? 'success' : 'neutral'}>{stateText(r, parts)}</Badge>
      <ThemedText>{`Returning ${countOf(quantity, 'item')}`}</ThemedText>
      {isRequested && !parts && <ReturnEvidenceUpload {...props} />}
      {isRequested && (
        <ThemedText>
          {`Hand it over${place && ` at ${place}`} by ${formatDeadline(r.handover_deadline_at)}.`}
        </ThemedText>
      )}
      <HandOver
        {...props}
        description={`${destination?.name ? `At ${destination.name}, staff` : 'Staff'} check the item and read you their PIN. Enter it here to hand it over.`}
        successText="Handed over. You will be told what happens next."
      />
      {money && (
        <IntoView on={Number(isRefundSent)}>
          <Stack gap={1}>
            <ThemedText variant="subheading">{money}</ThemedText>
            <ThemedText>{`Refund amount: ${formatUgx(refund_amount)}`}</ThemedText>
          </Stack>
        </IntoView>
      )}
      {isRequested && packaging && <PackagingBlock p={packaging} />}
      <ReturnDetails r={r} product={product} />
      {isRequested && parts && <PartPhotos {...props} />}
      {reason && <Muted text={`Reason given: ${reason}`} />}
      {isOffered('payout', r) && (
        <>
          <ThemedText>
            {`${formatUgx(refund_amount)} is approved. It will be sent to the account that paid for the item, with no refund fee.`}
          </ThemedText>
          <Button about={product} loading={running === 'payout'} disabled={busy} onPress={sendRefund}>
            Send my refund
          </Button>
        </>
      )}
      {state === 'REFUND_COMPLETED' && (
        <Muted text="Refunds go to the account that paid. Check this screen for confirmation." />
      )}
      {isOffered('collectionPin', r) && <ComingBack r={r} actions={actions} />}
      {isRequested && <CancelReturn actions={actions} r={r} isTimeOver={props.isTimeOver} about={product} />}
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
    </Stack>
  );
}

function stateText(r: ReturnCase, parts: boolean): string {
  const general = lookUp(RETURN_STATE_LABEL, r.state);
  if (!parts) return general ?? r.state;
  if (r.state === 'REFUND_COMPLETED') return returnMoneyLabel(r);
  return lookUp(PART_RETURN_STATE_LABEL, r.state) ?? general ?? 'Marevo is checking';
}

/** Why a return was decided as it was; a refund needs no reason. */
function shownReason(r: ReturnCase): string | null | undefined {
  if (r.money_state === 'REFUNDABLE' || r.money_state === 'REFUNDED') return undefined;
  return r.operations_decision_reason ?? r.merchant_decision_reason;
}
