/*
 * Writes an invoice out as lines of text: number and state, the two parties, the goods, the
 * totals, credit notes and the statutory note. Amounts are shown as the invoice gives them and
 * nothing is added up here, so a credit note doesn't lower the total that is shown.
 */
import { Card, formatDate, Stack, ThemedText } from '@marevo/ui';
import { moneyText } from '../../records/moneyText';
import type { WholesaleInvoice } from '../../records/PurchaseOrder';

export interface InvoiceCardProps {
  invoice: WholesaleInvoice;
}

/** The invoice as text. */
export function InvoiceCard({ invoice }: InvoiceCardProps) {
  const { seller, buyer, lines, credit_notes } = invoice;
  // Any status other than PAID reads as "Unpaid".
  const state = invoice.payment_status === 'PAID' ? 'Paid' : 'Unpaid';
  const totals = [
    `Goods ${moneyText(invoice.goods_subtotal)}`,
    `Delivery ${moneyText(invoice.delivery_fee)}`,
    `Tax included ${moneyText(invoice.tax_total)}`,
    `Total ${moneyText(invoice.total)}`,
  ];
  return (
    <Card>
      <Stack gap={2}>
        <ThemedText variant="subheading">{`Invoice ${invoice.invoice_number} · ${state}`}</ThemedText>
        <ThemedText variant="bodySmall" tone="muted">
          {`${formatDate(invoice.issued_at)} · From ${partyText(seller)} to ${partyText(buyer)}`}
        </ThemedText>
        {lines.map((line, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: an invoice never changes
          <ThemedText key={index}>{lineText(line)}</ThemedText>
        ))}
        <ThemedText>{totals.join(' · ')}</ThemedText>
        {credit_notes.map(({ credit_note_number: number, amount, reason }) => (
          <ThemedText key={number}>{`Credit note ${number}: ${moneyText(amount)} (${reason})`}</ThemedText>
        ))}
        <ThemedText variant="bodySmall" tone="muted">
          {invoice.statutory_note}
        </ThemedText>
      </Stack>
    </Card>
  );
}

/**
 * A missing name becomes an empty text and a missing TIN drops its brackets, so a party with
 * neither leaves nothing after "to".
 */
const partyText = ({ business_name, tin }: WholesaleInvoice['seller']) =>
  `${business_name ?? ''}${tin ? ` (TIN ${tin})` : ''}`;

function lineText({ description, quantity, unit_price, line_total, tax_amount }: WholesaleInvoice['lines'][number]) {
  // Compared as a number because the amount may be text: "0.00" is zero and adds nothing, while
  // "1800" adds " (tax UGX 1,800)".
  const tax = Number(tax_amount) === 0 ? '' : ` (tax ${moneyText(tax_amount)})`;
  return `${description}: ${quantity} x ${moneyText(unit_price)} = ${moneyText(line_total)}${tax}`;
}
