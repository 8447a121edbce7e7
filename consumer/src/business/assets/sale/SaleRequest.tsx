/*
 * Shows one sale request with its price and fee estimate, and offers the decisions open to the
 * reader. The three decisions run through one function, which sends the request's id and version
 * and recognises success by the state that the request has reached. Declining and cancelling share
 * one reason field and need it filled in; approving does not. The controls are off while a write
 * is busy, so a second decision cannot start from here in the meantime.
 */
import { AnswerAlert, Button, Card, formatMoneyText, Row, Stack, TextInput, ThemedText } from '@marevo/ui';
import { DECIDE_AGAIN } from '@marevo/ui/writes';
import { changeAssetDisposal } from '../../../api/calls/businessAssets';
import type { AssetDisposalRequest, BusinessAssetDetail } from '../../../records/business/assets';
import { joined } from '../../../texts/joined';
import { useBusinessForm } from '../../page/useBusinessForm';
import { labelIn } from '../assetWords';
import type { AssetWrites } from '../useAsset';
import { channelLabel, DISPOSAL_STATE_LABELS } from './disposalRules';

interface SaleRequestProps {
  request: AssetDisposalRequest;
  detail: BusinessAssetDetail;
  mayApprove: boolean;
  writes: AssetWrites;
}

/** The request in force, with the decisions that its reader may take. */
export function SaleRequest({ request, detail, mayApprove, writes }: SaleRequestProps) {
  const { asset, businessId } = detail;
  const { id, version, state, vertical, price, estimate, requestNote, reason } = request;
  // Approving needs both canApprove and the reader's mayApprove right; declining and cancelling go
  // by the request's own flags alone.
  const { canApprove, canDecline, canCancel } = request;
  // Named after the request, not the asset, so a reason typed against one request is not filed
  // under the next.
  const form = useBusinessForm(`stop sale ${id}`, { note: '' });
  const { note } = form.values;
  const decide = (action: 'APPROVE' | 'DECLINE' | 'CANCEL') =>
    void writes.write({
      name: action,
      sends: { id, note },
      form,
      // The version says which state of the request was decided on. The note goes along only when
      // the request is being stopped.
      send: () =>
        changeAssetDisposal(businessId, asset.id, {
          action,
          requestId: id,
          version,
          ...(action !== 'APPROVE' && { note }),
        }),
      // Searches the history too, because a decided request may no longer be the current one.
      // After DECLINE the request with this id must read DECLINED; if it is in neither place, the
      // result is false.
      isDone: ({ disposal }) => {
        const now = [disposal?.current, ...(disposal?.history ?? [])].find((one) => one?.id === id);
        return now?.state === { APPROVE: 'APPROVED', DECLINE: 'DECLINED', CANCEL: 'CANCELLED' }[action];
      },
      // A different request in force, or the same one at another version, counts as changed, so a
      // decision is tied to the details that were on screen.
      isAsSeen: ({ disposal }) => disposal?.current?.id === id && disposal.current.version === version,
      isFinal: true,
      changedText: DECIDE_AGAIN,
    });
  // The three decisions share one alert: the first failure that is neither null nor undefined is
  // shown, in this order.
  const failure = writes.failureOf('APPROVE') ?? writes.failureOf('DECLINE') ?? writes.failureOf('CANCEL');
  // A reason made of spaces counts as empty and keeps the button off.
  const button = (action: 'DECLINE' | 'CANCEL', label: string) => (
    <Button
      variant="secondary"
      loading={writes.running === action}
      disabled={writes.busy || note.trim() === ''}
      onPress={() => decide(action)}
    >
      {label}
    </Button>
  );
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading">{labelIn(DISPOSAL_STATE_LABELS, state)}</ThemedText>
        <ThemedText>{joined([channelLabel(vertical), formatMoneyText(price)], ' · ')}</ThemedText>
        <ThemedText variant="bodySmall">
          {estimate
            ? `Estimated existing sale fee: ${formatMoneyText(estimate.fee)} · Estimated amount you receive: ${formatMoneyText(estimate.proceeds)}. Before other applicable costs; not a payment promise.`
            : 'Sale fee estimate is not available.'}
        </ThemedText>
        {requestNote ? <ThemedText>{requestNote}</ThemedText> : null}
        {reason ? <ThemedText>{reason}</ThemedText> : null}
        {canApprove && mayApprove && (
          <Button loading={writes.running === 'APPROVE'} disabled={writes.busy} onPress={() => decide('APPROVE')}>
            Give permission to sell
          </Button>
        )}
        {(canDecline || canCancel) && (
          <TextInput
            label="Why stop this request?"
            value={note}
            onChangeText={(typed) => form.change({ note: typed })}
            editable={!writes.busy}
          />
        )}
        <Row gap={2} evenButtons>
          {canDecline && button('DECLINE', 'Do not approve')}
          {canCancel && button('CANCEL', 'Cancel request')}
        </Row>
        {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      </Stack>
    </Card>
  );
}
