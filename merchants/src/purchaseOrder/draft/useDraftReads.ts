import { useQuery } from '@tanstack/react-query';
import { listPudoStations } from '../../api/calls/deliveryPlaces';
import { quotePurchaseOrder } from '../../api/calls/purchaseOrders';
import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { useMyPermissions } from '../../session/capabilities';
import { useBuyer } from '../../session/useBuyer';
import { deliveryLocationsQuery } from '../../shared/deliveryLocationsQuery';

/** The server keeps the way of delivery for a new place. If nobody offers it there, the order has no total yet. */
async function readQuote(id: string) {
  const quote = await quotePurchaseOrder(id);
  if (!quote?.delivery_options) return null;
  const { chosen_delivery_mode: mode, delivery_options: options } = quote;
  return mode && options[mode].available ? quote : { ...quote, total: null };
}

/** What a draft costs today, and the places where its goods can go. */
export function useDraftReads({ purchase_order_id: id, version, wholesaler }: WholesalePurchaseOrder) {
  const { key, isReady: canRead } = useBuyer();
  const mayPlace = useMyPermissions()?.includes('purchasing.place') ?? false;
  const shop = wholesaler.merchant_id;

  const locations = useQuery({
    ...deliveryLocationsQuery(key),
    enabled: canRead && mayPlace,
  });
  const stations = useQuery({
    queryKey: ['pudo-stations', shop, ...key],
    queryFn: () => listPudoStations(shop),
    enabled: canRead && mayPlace,
  });
  const quote = useQuery({
    queryKey: ['po-quote', id, version, ...key],
    queryFn: () => readQuote(id),
    enabled: canRead,
  });
  return { locations, stations, quote, canRead, mayPlace };
}

export type DraftReads = ReturnType<typeof useDraftReads>;
