/*
 * Reads the finances of a business: a report, the document of one order, an export and an invoice.
 * Nothing here writes; each call is a getLive with the month in its query.
 */
import { path, query } from '@marevo/ui/client';
import type { BusinessFinanceDocument, BusinessFinanceReport } from '../../records/business/finance';
import type { OfBusiness } from '../../records/business/marketplace';
import type { ReceiptDocument } from '../../records/payments/receiptDocument';
import { getLive } from '../call';

// Each of these calls is about one month, such as "2026-12".

export const readBusinessFinance = async (businessId: string, month: string) =>
  getLive<BusinessFinanceReport>(path`/consumer/businesses/${businessId}/finance` + query({ month }));

/**
 * The order id does not stand alone: the month must be given as well, as for the report.
 */
export const readBusinessFinanceDocument = async (businessId: string, orderId: string, month: string) =>
  getLive<BusinessFinanceDocument>(
    path`/consumer/businesses/${businessId}/finance/orders/${orderId}` + query({ month }),
  );

/**
 * The table arrives as text in the field `csv` of an ordinary answer, not as a file to download.
 */
export const exportBusinessFinance = async (businessId: string, month: string) =>
  getLive<OfBusiness & { month: string; csv: string }>(
    path`/consumer/businesses/${businessId}/finance/export` + query({ month }),
  );

export const getBusinessInvoicePdf = async (businessId: string, orderId: string, month: string) =>
  getLive<ReceiptDocument>(
    path`/consumer/businesses/${businessId}/finance/orders/${orderId}/invoice-pdf` + query({ month }),
  );
