import { askAsMember } from './askAsMember';
import type { World } from './World';

interface StockOrder {
  /** The goods go to a pickup point; otherwise they come to the business itself. */
  toPickupPoint?: boolean;
  /** The order stays a draft, without a place to go to. */
  asDraft?: boolean;
}

/** Sends Owino Traders an order for rice, in the name of the business of the agent's first customer. Returns its id. */
export async function orderStock(
  world: World,
  { toPickupPoint = false, asDraft = false }: StockOrder = {},
): Promise<string> {
  const ask = await askAsMember(world);
  const orders = '/merchants/wholesale/purchase-orders';
  const { purchase_order_id: id } = await ask('POST', orders, {
    operation_id: crypto.randomUUID(),
    seller_merchant_id: 'owino',
    lines: [{ wholesale_offer_id: 'bulk-super-rice-25-kg--owino', quantity: 4 }],
  });
  if (asDraft) return id;
  const { stations } = await ask('GET', '/merchants/wholesale/pudo-stations?wholesaler=owino');
  await ask('PATCH', `${orders}/${id}`, {
    ...(toPickupPoint
      ? { destination_type: 'PUDO_STATION', pudo_station_id: stations[0].station_id }
      : { destination_type: 'MERCHANT_LOCATION', delivery_location_id: null }),
    delivery_mode: 'MAREVO_DELIVERY',
    expected_version: 1,
  });
  const { total, version } = await ask('GET', `${orders}/${id}`);
  await ask('POST', `${orders}/${id}/submit`, { expected_total: total, expected_version: version });
  return id;
}
