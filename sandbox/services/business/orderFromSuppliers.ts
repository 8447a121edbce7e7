import { businessOrder, businessOrderLine, businessOrdersIn } from '../../records/businessOrder';
import type { SavedGoods } from '../../records/buyingRequest';
import type { World } from '../../server/World';

/** Sends the goods of an approved request to their suppliers: each gets an order of its own, and answers it. */
export function orderFromSuppliers(world: World, businessId: string, { label, lines }: SavedGoods): void {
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
}
