import { askAsMember } from './askAsMember';
import type { World } from './World';

interface Sale {
  purchase_order_id: string;
  lifecycle: string;
}

/** The address of the gallery that shows the order in this state, such as "PAID", to its shop. */
export async function saleIn(lifecycle: string, world: World) {
  const ask = await askAsMember(world);
  const { sales }: { sales: Sale[] } = await ask('GET', '/merchants/wholesale/sales');
  const id = sales.find((sale) => sale.lifecycle === lifecycle)?.purchase_order_id;
  return { world: world.url, route: 'PurchaseOrder', params: JSON.stringify({ id, side: 'SELLER' }) };
}
