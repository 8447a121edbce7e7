/*
 * Draws one return as a card, with its state and place at the top, then warnings, then what can be
 * done. The fee, the PIN and the new sale each appear by their own field of the record, while
 * requests and their failures go through the shared work object. Nothing is kept here, so the card
 * changes only with its props.
 */
import { Button, Card, formatDeadline, InlineAlert, Stack, ThemedText } from '@marevo/ui';
import type { SellerReturn } from '../../api/calls/sellerReturns';
import { ItemHead } from '../ItemHead';
import { ReturnFailure } from './ReturnFailure';
import { ReturnFee } from './ReturnFee';
import { ReturnPin } from './ReturnPin';
import { isBack, isOpenReturn, returnLabel } from './returnStates';
import type { ReturnsWork } from './useSaleReturns';

interface ReturnCardProps {
  one: SellerReturn;
  work: ReturnsWork;
  /**
   * Blocks only the button for selling again; the fee and the PIN don't depend on it.
   */
  mayList: boolean;
}

/** Something that comes back to its seller: where it is, what it costs, and what may be done with it. */
export function ReturnCard({ one, work, mayList }: ReturnCardProps) {
  // The case id also builds the key under which work files PINs and failures: case r1 is "RETURN
  // r1" in both places. A failure under that key is shown before one from selling again.
  const { return_case_id: caseId, product_name: name, collection_deadline_at: deadline } = one;
  // Either flag hides the place, the address and the deadline, even for an open return, so the
  // card doesn't invite a collection that its own warning rules out.
  const mayCollect = isOpenReturn(one) && !one.reconciliation_required && !one.release_required;
  // The address depends on this as well, so it is never shown without the name of the place.
  const place = mayCollect ? one.origin_name : undefined;
  return (
    <Card>
      <Stack gap={3}>
        <ItemHead photo={one.photo} title={name}>
          <ThemedText>{returnLabel(one)}</ThemedText>
        </ItemHead>
        <Stack gap={1}>
          {one.return_tracking_number && <ThemedText>{`Return number: ${one.return_tracking_number}`}</ThemedText>}
          {one.reason && <ThemedText>{`Buyer's reason: ${one.reason}`}</ThemedText>}
          {place && (
            <ThemedText>
              {isBack(one) ? `Collect at ${place}` : `It comes to ${place}. Wait until it is ready there.`}
            </ThemedText>
          )}
          {place && one.origin_address && <ThemedText tone="muted">{one.origin_address}</ThemedText>}
          {deadline && mayCollect && <ThemedText>{`Collect by ${formatDeadline(deadline)}`}</ThemedText>}
        </Stack>
        {one.reconciliation_required && (
          <InlineAlert tone="warning">
            Marevo Support is reviewing this older sale. Do not pay or collect yet.
          </InlineAlert>
        )}
        {one.release_required && (
          <InlineAlert tone="warning">
            Marevo is keeping your item safely. Contact Support to arrange collection.
          </InlineAlert>
        )}
        {one.fee && <ReturnFee one={one} fee={one.fee} work={work} />}
        {one.can_get_collection_pin && (
          <ReturnPin
            of={`RETURN ${caseId}`}
            name={name}
            work={work}
            onAsk={() => work.showReturnPin(caseId)}
            againLabel="Get a new PIN"
            text="Show these four numbers only to the pickup point staff when collecting your item."
          />
        )}
        {one.can_relist && (
          <>
            <ThemedText>Check the item's condition and take new photos before selling it again.</ThemedText>
            <Button
              variant="secondary"
              about={name}
              loading={work.isRelisting(one)}
              disabled={!work.canAct || !mayList}
              onPress={() => work.relist(one)}
            >
              Sell this item again
            </Button>
          </>
        )}
        <ReturnFailure text={work.failureOf(`RETURN ${caseId}`) ?? work.relistFailureOf(one)} />
      </Stack>
    </Card>
  );
}
