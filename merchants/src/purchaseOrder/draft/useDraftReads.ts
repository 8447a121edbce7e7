import { useNetworkStatus } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { listDeliveryLocations, listPudoStations } from '../../api/calls/deliveryPlaces';
import { quotePurchaseOrder } from '../../api/calls/purchaseOrders';
import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { useMyCapabilities, useMyPermissions } from '../../session/capabilities';
import { useAuth } from '../../session/MerchantAuthContext';

async function readQuote(id: string) {
  const quote = await quotePurchaseOrder(id);
  return quote?.delivery_options ? quote : null;
}

/** What a draft costs today, and the places where its goods can go. */
export function useDraftReads({ purchase_order_id: id, version, wholesaler }: WholesalePurchaseOrder) {
  const { online } = useNetworkStatus();
  const { session } = useAuth();
  const merchantId = useMyCapabilities()?.merchantId;
  const mayPlace = useMyPermissions()?.includes('purchasing.place') ?? false;
  const who = [merchantId, session?.token];
  const canRead = online && merchantId !== undefined && session !== null;
  const shop = wholesaler.merchant_id;

  const locations = useQuery({
    queryKey: ['delivery-locations', ...who],
    queryFn: listDeliveryLocations,
    enabled: canRead && mayPlace,
  });
  const stations = useQuery({
    queryKey: ['pudo-stations', shop, ...who],
    queryFn: () => listPudoStations(shop),
    enabled: canRead && mayPlace,
  });
  const quote = useQuery({
    queryKey: ['po-quote', id, version, ...who],
    queryFn: () => readQuote(id),
    enabled: canRead,
  });
  return { locations, stations, quote, canRead, mayPlace };
}

export type DraftReads = ReturnType<typeof useDraftReads>;
