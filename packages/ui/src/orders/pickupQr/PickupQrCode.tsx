import { encodePickupQr } from './pickupQr';
import { QrCode } from './QrCode';

interface PickupQrCodeProps {
  orderId: string;
  pin: string;
  size?: number;
  testID?: string;
}

/** The PIN of an order as a QR code. The person who hands the order over scans it in place of typing. */
export const PickupQrCode = ({ orderId, pin, size, testID }: PickupQrCodeProps) => (
  <QrCode value={encodePickupQr(orderId, pin)} size={size} label="Pickup PIN QR code" testID={testID} />
);
