import { AnswerAlert, Button, formatDeadline, InlineAlert, IntoView, Stack, serverNow, ThemedText } from '@marevo/ui';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useOrderParams } from '../../navigation/useOrderParams';
import type { ReturnableItem } from '../../records/orders/returnRecords';
import { Muted } from '../Muted';
import { firstStep, hasMore, isReturnTimeOver, type ReturnsScope, refundedText, shownReturn } from './listedReturns';
import { PersonalReturnForm } from './request/PersonalReturnForm';
import { RequestForm } from './request/RequestForm';
import { type ItemSending, useItemSending, useReturnWork } from './request/ReturnWork';
import { SendingProblem } from './request/SendingProblem';
import { ReturnStatus } from './status/ReturnStatus';
import type { EquipmentAcceptanceState } from './useEquipmentAcceptance';
import type { useReturnForms } from './useReturnForms';
import type { useReturns } from './useReturns';

interface ReturnItemProps {
  orderId: string;
  item: ReturnableItem;
  scope: ReturnsScope;
  healthOnly: boolean;
  returns: ReturnType<typeof useReturns>;
  forms: ReturnType<typeof useReturnForms>;
  equipment: EquipmentAcceptanceState;
}

/** One bought item: what is said of its return, the return that there is, and the way to a new one. */
export function ReturnItem({ orderId, item, scope, healthOnly, returns, forms, equipment }: ReturnItemProps) {
  const { order_line_item_id: itemId, can_request, return_policy, return_deadline_at: deadline } = item;
  const { existingOnly, partItemIds } = scope;
  const isPart = partItemIds.includes(itemId);
  const current = shownReturn(item, scope);
  const returned = !current && refundedText(item);
  const asksForHelp = item.can_report_issue && !can_request && !item.return;
  const isBegun = forms.begun.includes(itemId);
  const isOpen = forms.shown === itemId;
  const first = firstStep(item);
  const { work, doneItemId, notice } = useReturnWork(orderId);
  const isLate = work.isLate(item) && !isBegun;
  const isOffered = !existingOnly && can_request && !first && !isLate;
  const { refresh, isFetching, isInDoubt } = returns;

  const closeForm = () => {
    forms.close(itemId);
    void refresh();
  };
  const form = { orderId, item, parts: isPart, onDone: closeForm, onBack: closeForm };
  const sending = useItemSending(orderId, itemId, closeForm);
  const checkShown = useEffectEvent(sending.checkShown);
  const currentId = current?.return_case_id;
  useEffect(() => {
    if (currentId) checkShown(currentId);
  }, [currentId]);
  const [cancelledId, setCancelledId] = useState<string>();
  const isJustRequested = doneItemId === itemId && !notice;
  const inView = (part: ReactNode) => (isJustRequested ? <IntoView>{part}</IntoView> : part);
  const { toReturn } = useOrderParams();
  const soughtAt = toReturn?.itemId === itemId && toReturn.at;

  const status = current && (
    <ReturnStatus
      key={current.return_case_id}
      orderId={orderId}
      r={current}
      product={item.product_name}
      parts={isPart}
      isTimeOver={Date.parse(deadline ?? '') <= serverNow()}
      onChanged={refresh}
      onCancelled={() => setCancelledId(current.return_case_id)}
    />
  );

  return (
    // An opened form comes into view together with the item's name, unless an earlier return stands between them.
    <IntoView on={soughtAt || Number(isOpen && !current)}>
      <Stack gap={3}>
        <ThemedText variant="subheading">{`${item.product_name} x${item.quantity}`}</ThemedText>
        {return_policy && <Muted text={return_policy.disclosure} />}
        {isReturnTimeOver(item, scope) && (
          <ThemedText>The return time has passed. Contact Marevo if you need help.</ThemedText>
        )}
        {!existingOnly && item.can_accept_equipment && <EquipmentAcceptance itemId={itemId} equipment={equipment} />}
        {!item.can_accept_equipment && equipment.acceptedId === itemId && (
          <AnswerAlert tone="success">Equipment accepted.</AnswerAlert>
        )}
        {asksForHelp && (
          <Muted
            text={
              healthOnly
                ? 'Wrong item, wrong strength, expired or damaged pack? Use I need help on this order. Marevo will check your problem.'
                : 'For damaged, incorrect or defective items, ask Marevo for help.'
            }
          />
        )}
        {current && inView(status)}
        {cancelledId && !isOpen && (!current || current.return_case_id === cancelledId) && (
          <AnswerAlert tone="success">Return cancelled.</AnswerAlert>
        )}
        {!existingOnly && hasMore(item) && <Muted text={first} />}
        {!isBegun && <SendingFromBefore sending={sending} />}
        {isLate &&
          !sending.sending &&
          inView(
            <InlineAlert
              tone="success"
              action={{ label: 'Check my returns', loading: isFetching, onPress: () => void refresh() }}
            >
              Your return is requested. It shows here in a moment.
            </InlineAlert>,
          )}
        {(isOffered || isBegun) && (
          <IntoView on={Number(isOpen)}>
            <Stack gap={3}>
              {isOffered && !isOpen && (
                <>
                  {returned && <Muted text={returned} />}
                  {deadline && <Muted text={`Can be returned until ${formatDeadline(deadline)}`} />}
                  <Button
                    variant="secondary"
                    about={item.product_name}
                    disabled={isInDoubt || sending.busy || sending.failure?.isUnclear}
                    onPress={() => forms.open(itemId)}
                  >
                    {isPart ? 'Return this part' : 'Request a Return'}
                  </Button>
                </>
              )}
              {isBegun && (
                <View style={!isOpen && styles.hidden}>
                  {item.reason_optional ? <PersonalReturnForm {...form} /> : <RequestForm {...form} />}
                </View>
              )}
            </Stack>
          </IntoView>
        )}
      </Stack>
    </IntoView>
  );
}

/** What became of a request after its page was left, and its form with it. */
const SendingFromBefore = ({ sending }: { sending: ItemSending }) =>
  sending.sending ? (
    <InlineAlert tone="warning">Sending your return request…</InlineAlert>
  ) : (
    <SendingProblem
      sending={sending}
      advice="Check whether the return was already requested before trying again."
      checkLabel="Check my returns"
    />
  );

function EquipmentAcceptance({ itemId, equipment }: { itemId: string; equipment: EquipmentAcceptanceState }) {
  const { running, busy, problemOf, accept } = equipment;
  const problem = problemOf(itemId);
  return (
    <>
      <Muted text="Confirm after you have inspected and accepted the equipment. The seller hold lasts 7 days from acceptance." />
      <Button variant="secondary" loading={running === itemId} disabled={busy} onPress={() => accept(itemId)}>
        Confirm equipment acceptance
      </Button>
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
    </>
  );
}

const styles = StyleSheet.create({ hidden: { display: 'none' } });
