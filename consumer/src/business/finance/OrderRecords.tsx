/*
 * Shows one order's records as a single card of text lines, with a way back, an export and, if
 * there is a commercial invoice, its PDF. The records arrive complete from the parent; only the
 * PDF is fetched from here.
 */
import { IntoView, Stack, TapShield } from '@marevo/ui';
import { getBusinessInvoicePdf } from '../../api/calls/businessFinance';
import { PaymentPdfButton } from '../../payments/receipts/PaymentPdfButton';
import type { BusinessFinanceDocument } from '../../records/business/finance';
import { BackTo } from '../page/BackTo';
import { ExportButton } from './ExportButton';
import { saveJson } from './exportFiles';
import { RecordCard } from './RecordCard';
import { recordedMoney, recordWord } from './recordTexts';

interface OrderRecordsProps {
  records: BusinessFinanceDocument;
  /**
   * Closes the order but the parent still remembers it, which lets the report return to its list
   * of orders.
   */
  onBack: () => void;
}

/** What was ordered, billed, received and paid for one order. */
export function OrderRecords({ records, onBack }: OrderRecordsProps) {
  // The invoice PDF is asked for by business, order id and month together, while the readable
  // number names the exported file.
  const { businessId, id, month, number, supplier, documents } = records;
  return (
    <Stack gap={4}>
      <IntoView>
        <BackTo label="Back to records" onBack={onBack} />
      </IntoView>
      <RecordCard title={`${number} · ${supplier}`} lines={linesOf(records)} />
      <ExportButton
        label="Export document records"
        load={() => records}
        save={(all) => saveJson(number, all)}
        failureText="Could not export the document."
      />
      {documents.commercialInvoice && (
        <PaymentPdfButton
          label="Download commercial invoice"
          load={() => getBusinessInvoicePdf(businessId, id, month)}
        />
      )}
      <TapShield />
    </Stack>
  );
}

/**
 * Turns the records into lines in a fixed order: how they agree, the money, the goods, then the
 * papers. The lists must be arrays, even if empty, since each is mapped directly.
 */
function linesOf({ match, invoiceTotal, cash, documents }: BusinessFinanceDocument): string[] {
  const { purchaseOrder, commercialInvoice: invoice, goodsReceipts, creditNotes } = documents;
  // Missing parts leave no gap: a null unit gives "Plates — 100 · UGX 350,000", and without an
  // invoice an empty list is spread, which adds no line. Missing amounts keep their line and read
  // "Not issued", so an unknown refund is not mistaken for zero.
  return [
    recordWord(match.status),
    ...match.issues.map(recordWord),
    `Bill: ${recordedMoney(invoiceTotal)}`,
    `Payments recorded: ${recordedMoney(cash.paid)}`,
    `Refunds recorded as completed: ${recordedMoney(cash.returned)}`,
    ...purchaseOrder.lines.map(
      ({ name, quantity, unit, total }) =>
        `${name} — ${[quantity, unit].filter(Boolean).join(' ')} · ${recordedMoney(total)}`,
    ),
    ...match.lines.map(
      ({ ordered, billed, accepted, problems }) =>
        `Ordered ${ordered} · Billed ${billed} · Good ${accepted} · Problems ${problems}`,
    ),
    ...(invoice
      ? [`Commercial bill ${invoice.number} · Tax recorded: ${recordedMoney(invoice.tax)}. Not an EFRIS invoice.`]
      : []),
    ...goodsReceipts.map((receipt) => `Goods received note ${receipt.number}`),
    ...creditNotes.map((note) => `Credit note ${note.number} · ${recordedMoney(note.amount)}`),
  ];
}
