/*
 * Reads one page of suppliers for a buyer, or gives null for the whole page. After farmAnswer has
 * matched buyer and area, the rows are built by supplierOf, and their number is needed to check
 * where the next page begins.
 */
import { isCount, isFilled, isTextOrNull, recordOf, rowsOf } from '../strictFields';
import { type FarmQuestion, farmAnswer, isPageAt } from './farmAnswer';

export interface FarmSupplier {
  id: string;
  name: string;
  city: string | null;
  photo: string | null;
  /** How many farm goods it offers. */
  products: number;
}

export interface SupplierQuestion extends FarmQuestion {
  offset: number;
}

/** The page of suppliers that was asked for; null if any part of the answer is malformed. */
export function parseFarmBuySuppliers(answer: unknown, question: SupplierQuestion) {
  const found = farmAnswer(answer, question);
  if (!found) return null;
  const { record, scope } = found;
  const rows = rowsOf(record.wholesalers, (entry) => supplierOf(entry, question.businessId));
  if (!rows || !isPageAt(record, question.offset, rows.length)) return null;
  // Null or a number by now, since isPageAt has compared it. Unlike the goods, suppliers are not
  // checked against a total.
  return { rows, next: record.next_offset as number | null, scope };
}

function supplierOf(entry: unknown, businessId: string): FarmSupplier | null {
  const { merchant_id: id, business_name: name, city, logo_url: photo, products } = recordOf(entry) ?? {};
  // The buyer's own id counts as malformed, so a business is not shown itself as a supplier.
  const isInForm = isFilled(id) && id !== businessId && isFilled(name) && isTextOrNull(city) && isTextOrNull(photo);
  return isInForm && isCount(products) ? { id, name, city, photo, products } : null;
}
