/*
 * Shows the QR code of a pickup PIN and a smaller one that holds 180 characters, a 30-character
 * text six times.
 */
import { PickupQrCode, QrCode } from '@marevo/ui';
import { Sample } from '../../frame/Sample';

export function Page() {
  return (
    <>
      <Sample name="The PIN of an order">
        <PickupQrCode orderId="order-00104231" pin="0421" />
      </Sample>
      <Sample name="A long text, smaller">
        <QrCode value={'https://marevo.example/orders/'.repeat(6)} size={120} label="A long text" />
      </Sample>
    </>
  );
}
