/*
 * Lets the payer of a paid order load its payment records, read them, share their text and save
 * each as a PDF. One button both loads and hides: `load` fills `loaded`, and `receipts` passes it
 * on only while the same customer is there. Loading and sharing report into one `warning`, which
 * each clears when it starts, while the PDF button keeps its own outcome.
 */
import { share } from '@marevo/device';
import {
  Button,
  formatDateTime,
  formatUgx,
  InlineAlert,
  isOnline,
  Stack,
  ThemedText,
  useNetworkStatus,
} from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { getPaymentReceiptPdf, getPaymentReceipts } from '../../api/calls/orderPayment';
import { captureSessionGuard, getCustomerScope } from '../../api/clientSession';
import type { PaymentReceipt } from '../../records/payments/paymentReceipt';
import { useOptionalAuth } from '../../session/ConsumerAuthContext';
import { PaymentPdfButton } from './PaymentPdfButton';

/** The confirmed payments of a paid order, on request. Key it by the order's id. */
export function ConfirmedPaymentRecords({ orderId }: { orderId: string }) {
  const { online } = useNetworkStatus();
  const { busy, run } = useOneAction();
  // Falls back to the stored scope if there is no session at hand. Without either, nothing is
  // loaded or shown.
  const customerId = useOptionalAuth()?.session?.customerId ?? getCustomerScope();
  const [loaded, setLoaded] = useState<{ customerId: string; receipts: PaymentReceipt[] }>();
  const [warning, warn] = useState<string>();
  // What was read for one customer is never shown to another.
  const receipts = customerId && loaded?.customerId === customerId ? loaded.receipts : undefined;

  const load = async () => {
    // Asked again at the tap, since `online` is only as fresh as the last render.
    if (!customerId || !isOnline()) return;
    // Has to be taken before the request goes out. If the session changes meanwhile, neither the
    // late answer nor its failure may touch the screen.
    const isSameSession = captureSessionGuard();
    warn(undefined);
    try {
      const answer = await getPaymentReceipts(orderId);
      if (isSameSession()) setLoaded({ customerId, receipts: answer.receipts });
    } catch {
      if (isSameSession()) warn('Could not load the payment record. Try again.');
    }
  };

  // Catches its own failure, so callers can drop the promise. The text stays selectable in the
  // receipt, which is what the warning points to.
  const shareText = async (message: string) => {
    warn(undefined);
    try {
      await share.text({ message });
    } catch {
      warn('Could not share. You can copy the payment record above.');
    }
  };

  // Undefined means not loaded, while an empty list means loaded without a record: the button then
  // offers to hide, and a line says that there is none. Hiding throws the receipts away, so the
  // next tap reads them anew.
  return (
    <Stack gap={3}>
      <Button
        block
        variant="secondary"
        loading={busy}
        disabled={!online}
        expanded={receipts !== undefined}
        onPress={() => (receipts ? setLoaded(undefined) : void run('load', load))}
      >
        {(busy && 'Getting payment records…') || (receipts ? 'Hide payment records' : 'Get payment record')}
      </Button>
      {warning && <InlineAlert tone="warning">{warning}</InlineAlert>}
      {receipts?.map((receipt) => (
        <Receipt key={receipt.reference} orderId={orderId} receipt={receipt} onShare={shareText} />
      ))}
      {receipts?.length === 0 && <ThemedText tone="muted">No confirmed payment record is available.</ThemedText>}
    </Stack>
  );
}

interface ReceiptProps {
  orderId: string;
  receipt: PaymentReceipt;
  onShare: (text: string) => Promise<void>;
}

function Receipt({ orderId, receipt: { reference, currency, amount, date, text }, onShare }: ReceiptProps) {
  // Only UGX goes through `formatUgx`. Another currency is printed as it came: "USD" and 10 give
  // "USD 10 · Paid".
  return (
    <Stack gap={2}>
      <ThemedText variant="numeric">
        {`${currency === 'UGX' ? formatUgx(amount) : `${currency} ${amount}`} · Paid`}
      </ThemedText>
      <ThemedText variant="bodySmall" tone="muted">
        {formatDateTime(date)}
      </ThemedText>
      <ThemedText variant="bodySmall" selectable>
        {text}
      </ThemedText>
      <Button block variant="secondary" icon="send" onPress={() => void onShare(text)}>
        Share payment record
      </Button>
      <PaymentPdfButton load={() => getPaymentReceiptPdf(orderId, reference)} />
    </Stack>
  );
}
