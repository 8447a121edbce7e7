import { path, query } from '@marevo/ui/client';
import { apiFetchText } from '../apiFetch';

/** A PDF of the server: the caller fetches it with the merchant's token. */
interface Download {
  path: string;
  filename: string;
}

/** Drops dots and slashes: an id with "../" in it would lead out of the folder into which the file is saved. */
const inName = (text: string) => text.replace(/[^A-Za-z0-9_-]/g, '');

/** @public */
export const shippingDocumentsRequest = (orderId: string): Download => ({
  path: path`/merchants/orders/${orderId}/documents.pdf`,
  filename: `waybill-${inName(orderId)}.pdf`,
});

/** @public */
export const manifestRequest = (date: string): Download => ({
  path: `/merchants/manifest.pdf${query({ date })}`,
  filename: `manifest-${inName(date)}.pdf`,
});

/** @public */
export const batchWaybillsRequest = (orderIds: readonly string[]): Download => ({
  path: `/merchants/documents.pdf?orderIds=${orderIds.map(encodeURIComponent).join()}`,
  filename: `waybills-${orderIds.length}.pdf`,
});

export const MERCHANT_EXPORTS = ['orders', 'refunds', 'settlement-batches', 'fees'] as const;

/** @public */
export const downloadMerchantExport = (kind: (typeof MERCHANT_EXPORTS)[number], from: string, to: string) =>
  apiFetchText(`/merchants/exports/${kind}${query({ from, to })}`);
