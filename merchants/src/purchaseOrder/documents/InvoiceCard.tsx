import type { WholesaleInvoice } from '../../records/PurchaseOrder';

export interface InvoiceCardProps {
  invoice: WholesaleInvoice;
}

/** The invoice as text. */
export const InvoiceCard = (_: InvoiceCardProps) => null;
