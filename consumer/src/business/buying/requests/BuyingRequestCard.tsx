/*
 * Draws one buying request with its goods, its delivery plan and the steps that its state allows.
 * The parts that send something share one work object, whose busy flag disables the buttons of
 * them all. Which decision is being confirmed is held by the parent and comes in through asked and
 * onAsk.
 */
import { Button, Card, formatMoneyText, Stack, ThemedText } from '@marevo/ui';
import type { BuyingDecision, BuyingRequest } from '../../../records/business/buying';
import { buyingStatusText } from '../buyingText';
import type { BuyingWork } from '../useBuyingWrites';
import { CheckGoods } from './CheckGoods';
import { DecideRequest } from './DecideRequest';
import { DeliveryPlan } from './DeliveryPlan';
import { SavedGoods } from './SavedGoods';

/** Such a request is over, or its permission is used: the staff may need the same once more. */
const MAY_BE_REPEATED = ['CANCELLED', 'REJECTED', 'EXPIRED', 'AUTHORIZED'];

/**
 * What each part of a card needs to act: the request as last read, and the shared writer.
 */
export interface RequestProps {
  request: BuyingRequest;
  work: BuyingWork;
}

interface BuyingRequestCardProps extends RequestProps {
  /** The decision that is being confirmed. */
  asked?: BuyingDecision;
  /**
   * A decision opens its question; undefined closes it.
   */
  onAsk: (decision?: BuyingDecision) => void;
  /**
   * Absent if the member may not make requests, which also removes the button to request again.
   */
  onAskAgain?: (request: BuyingRequest) => void;
  /** Whether this member may raise the limit up to which they approve their own requests. */
  mayRaiseLimit: boolean;
}

export function BuyingRequestCard(props: BuyingRequestCardProps) {
  const { request, work, asked, onAsk, onAskAgain, mayRaiseLimit } = props;
  // own is read in two ways below: "You" needs it to be truthy, while the advice to request again
  // is withheld only if it is exactly false.
  const { title, status, own, sourceKind, sourceSnapshot, deliveryPlan } = request;
  const requester = own ? 'You' : request.requester || 'Staff member';
  // Needs both a finished or used request and the callback of the parent: a REQUESTED one gives
  // undefined even for a member who may make requests. The hint and the button both test this one
  // value.
  const askAgain = MAY_BE_REPEATED.includes(status) ? onAskAgain : undefined;
  return (
    <Card>
      <Stack gap={3}>
        <Stack gap={1}>
          <ThemedText variant="subheading">{title}</ThemedText>
          <ThemedText tone="muted">{`${requester} · ${buyingStatusText(status)}`}</ThemedText>
          <ThemedText>{`Maximum spending: ${formatMoneyText(String(request.amount))}`}</ThemedText>
        </Stack>
        {mayRaiseLimit && own && status === 'REQUESTED' && !request.canAuthorize && (
          <ThemedText>
            Somebody else must approve this. To approve it yourself, raise the limit in “Money and buying rules”.
          </ThemedText>
        )}
        {sourceKind === 'MANUAL' ? (
          <ThemedText variant="bodySmall" tone="muted">
            {askAgain && own !== false
              ? 'Request description only. To order goods, request it again with a list or price you saved.'
              : 'Request description only; goods must be chosen before ordering.'}
          </ThemedText>
        ) : (
          <SavedGoods snapshot={sourceSnapshot ?? {}} />
        )}
        {deliveryPlan && <DeliveryPlan plan={deliveryPlan} request={request} work={work} />}
        <DecideRequest request={request} work={work} asked={asked} onAsk={onAsk} />
        {request.canCheckGoods && <CheckGoods request={request} work={work} />}
        {askAgain && (
          <Button variant="secondary" about={title} disabled={work.busy} onPress={() => askAgain(request)}>
            Request again
          </Button>
        )}
      </Stack>
    </Card>
  );
}
