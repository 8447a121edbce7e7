/*
 * Draws one card for each payment record of an order: its text, which can be selected or shared,
 * and a button that loads its PDF receipt. Sharing keeps its failure inside the card, so one
 * record's alert doesn't show on another.
 */
import { share } from '@marevo/device';
import { AnswerAlert, Button, Card, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { businessPaymentReceiptPdf } from '../../../api/calls/businessOrders';
import { PaymentPdfButton } from '../../../payments/receipts/PaymentPdfButton';
import type { BusinessOrderPayment } from '../../../records/business/orders';
import { useOpenBusiness } from '../../page/OpenBusinessContext';

interface PaymentRecordsProps extends Pick<BusinessOrderPayment, 'records'> {
  orderId: string;
}

/** What proves each payment, to keep or to hand on. */
export const PaymentRecords = ({ orderId, records }: PaymentRecordsProps) =>
  records.map((record) => <PaymentRecord key={record.reference} orderId={orderId} {...record} />);

interface PaymentRecordProps {
  orderId: string;
  /**
   * Serves as the list key and, with the order's id, picks the receipt to load, so it must be
   * unique within the order.
   */
  reference: string;
  text: string;
}

function PaymentRecord({ orderId, reference, text }: PaymentRecordProps) {
  const { businessId } = useOpenBusiness();
  const [hasFailed, setHasFailed] = useState(false);
  // The old alert goes before each try, so one that shows belongs to the latest try. The text
  // stays selectable above it, which makes copying by hand possible.
  const shareText = async () => {
    setHasFailed(false);
    try {
      await share.text({ message: text });
    } catch {
      setHasFailed(true);
    }
  };
  return (
    <Card>
      <Stack gap={2}>
        <ThemedText variant="bodySmall" selectable>
          {text}
        </ThemedText>
        {hasFailed && <AnswerAlert tone="alert">Copy the payment record above.</AnswerAlert>}
        <Button block variant="secondary" icon="send" onPress={() => void shareText()}>
          Share payment record
        </Button>
        <PaymentPdfButton load={() => businessPaymentReceiptPdf(businessId, orderId, reference)} />
      </Stack>
    </Card>
  );
}
