import { businessOrder, businessOrderLine, businessOrdersIn } from '../../records/businessOrder';
import type { SavedGoods } from '../../records/buyingRequest';
import type { World } from '../../server/World';
import { requestsOf } from '../wholesale/priceRequests';

/**
 * Sends the goods of an approved request to their suppliers: each gets an order of its own, and answers it. A price that
 * was agreed on holds for one order.
 */
export function orderFromSuppliers(world: World, businessId: string, { id, label, lines }: SavedGoods): void {
  const orders = businessOrdersIn(world);
  const supplierOf = ({ sellerName = label }: SavedGoods['lines'][number]) => sellerName;
  for (const supplier of new Set(lines.map(supplierOf))) {
    orders.unshift(
      businessOrder({
        businessId,
        supplier,
        number: `WPO-${2038 + orders.length}`,
        status: 'AWAITING_REVIEW',
        lifecycle: 'AWAITING_REVIEW',
        lines: lines
          .filter((line) => supplierOf(line) === supplier)
          .map(({ title, quantity, unit = 'pieces', unitPrice }) =>
            businessOrderLine({ name: title, quantity, unit, price: Number(unitPrice) }),
          ),
      }),
    );
  }
  const agreed = requestsOf(world, { businessId }).find(({ quotes }) => quotes.at(-1)?.id === id);
  if (agreed) agreed.status = 'CONVERTED';
}
