import { share } from '@marevo/device';
import { Button, formatDate, Stack, ThemedText } from '@marevo/ui';
import { instalmentReceiptPdf } from '../../api/calls/instalments';
import type { InstalmentReceipt, InstalmentRefund } from '../../records/payments/instalmentRecords';
import { PaymentPdfButton } from '../receipts/PaymentPdfButton';
import { instalmentMoney } from './instalmentMoney';

interface InstalmentReceiptRowProps {
  scope: string;
  purchaseId: string;
  receipt: InstalmentReceipt;
}

/** One payment of a purchase, and what of it went back. */
export function InstalmentReceiptRow({ scope, purchaseId, receipt }: InstalmentReceiptRowProps) {
  const { id, amount, date, applied, refund, orderRefunds } = receipt;
  return (
    <Stack gap={2}>
      <ThemedText variant="numeric">{instalmentMoney(amount)}</ThemedText>
      <ThemedText>{`${formatDate(date)} · ${applied ? 'Received' : 'Being checked'}`}</ThemedText>
      {applied && (
        <>
          <ThemedText variant="bodySmall" selectable>{`Reference: ${id}`}</ThemedText>
          <Button block variant="secondary" icon="send" onPress={() => void shareRecord(receipt)}>
            Share payment record
          </Button>
          <PaymentPdfButton load={() => instalmentReceiptPdf(scope, purchaseId, id)} />
        </>
      )}
      {refund && <ThemedText>{refundText('Refund', refund)}</ThemedText>}
      {orderRefunds?.map((one, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: refunds have no id and keep their order
        <ThemedText key={index}>{refundText('Order refund', one)}</ThemedText>
      ))}
    </Stack>
  );
}

const refundText = (name: string, { amount, state }: InstalmentRefund) =>
  `${name}: ${instalmentMoney(amount)} · ${state === 'PAID' ? 'Returned' : 'Waiting for money to be returned'}`;

async function shareRecord({ id, amount, date }: InstalmentReceipt) {
  const message = [
    'Marevo instalment payment record',
    `Reference: ${id}`,
    `Amount: ${instalmentMoney(amount)}`,
    `Date: ${date}`,
    'Original payment received. Later refunds may change your balance. Not a tax invoice.',
  ].join('\n');
  await share.text({ message }).catch(() => undefined); // If sharing fails, the reference can still be copied.
}
