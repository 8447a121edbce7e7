/*
 * Shows the status line for an order on its way with a time, for a disputed one as staff see it,
 * and without label and steps.
 */
import { OrderStatusLine } from '@marevo/ui';
import { Sample } from '../../frame/Sample';

export function Page() {
  return (
    <>
      <Sample name="On its way">
        <OrderStatusLine state="OUT_FOR_DELIVERY" audience="customer" at="2026-03-02T09:05:00Z" />
      </Sample>
      <Sample name="Off its journey">
        <OrderStatusLine state="DISPUTED" audience="staff" />
      </Sample>
      <Sample name="Without label and steps">
        <OrderStatusLine state="RIDER_ASSIGNED" audience="customer" hideLabel hideSteps />
      </Sample>
    </>
  );
}
