/*
 * Shows what a seller owes on one return and picks what goes with it: nothing, a warning with a
 * check button, or the form that pays. The choice joins the fee as the server reported it with the
 * phone's own payment work, which is looked up by case id and not held by this component. Pressing
 * a button hands the return to `work`, whose refreshed data then decides again what is shown.
 */
import { Button, formatUgx, InlineAlert, IntoView, ThemedText } from '@marevo/ui';
import { useSyncExternalStore } from 'react';
import type { SaleFee, SellerReturn } from '../../api/calls/sellerReturns';
import { PayBox } from '../fees/PayBox';
import { isBack } from './returnStates';
import { feeWork, isPending } from './saleFees';
import type { ReturnsWork } from './useSaleReturns';

interface ReturnFeeProps {
  one: SellerReturn;
  fee: SaleFee;
  work: ReturnsWork;
}

/** The sale fee of a return, and its payment. */
export function ReturnFee({ one, fee, work }: ReturnFeeProps) {
  const { return_case_id: caseId, product_name: name, reconciliation_required } = one;
  const { subscribe, getView } = feeWork(caseId);
  const { running, isUnclear } = useSyncExternalStore(subscribe, getView);
  const isPaid = fee.state === 'PAID';
  // A fee without an amount reads as zero in the heading, while the form below gets the raw value.
  const amount = formatUgx(fee.amount ?? 0);
  // `isBack` covers `UNCLAIMED` too, so the fee stays payable after the collection deadline.
  const canPay = fee.state === 'OUTSTANDING' && isBack(one) && !reconciliation_required;
  // Narrower than `canPay`: an `UNCLAIMED` return can be paid for, but no PIN is promised for it.
  const opensPin = canPay && one.state === 'AT_ORIGIN_PUDO' && !one.release_required && !one.can_get_collection_pin;
  // After a lost answer nobody knows whether the fee is paid: it is not paid again before the server was asked.
  const isFollowed = isPending(fee) || (isUnclear && !running && !isPaid);
  // The check button and the form exclude each other, since `isFollowed` wins over `canPay`.
  return (
    <>
      <IntoView on={isPaid ? 'paid' : isFollowed ? 'followed' : `open ${fee.payment_status}`}>
        <ThemedText variant="subheading">{`${isPaid ? 'Sale fee paid' : 'Sale fee to pay'}: ${amount}`}</ThemedText>
      </IntoView>
      {opensPin && <ThemedText>Once it is paid, you get the PIN to collect the item.</ThemedText>}
      {isFollowed && (
        <>
          <InlineAlert tone="warning">Waiting for payment confirmation. Do not pay again.</InlineAlert>
          <Button
            variant="secondary"
            about={name}
            loading={work.isRunning(`RETURN ${caseId}`, 'check')}
            disabled={!work.canAct}
            onPress={() => work.checkPayment(one)}
          >
            {isPending(fee) && fee.provider === 'CARD' ? 'Resume existing card payment' : 'Check payment'}
          </Button>
        </>
      )}
      {canPay && !isFollowed && (
        <>
          {fee.payment_status === 'FAILED' && (
            <InlineAlert tone="warning">
              The last fee payment did not complete. Check your payment before trying again.
            </InlineAlert>
          )}
          <PayBox
            amount={fee.amount}
            allowCard
            pending={running !== undefined}
            disabled={!work.canAct}
            onPay={(method, number) => work.pay(one, method, number)}
          />
        </>
      )}
    </>
  );
}
