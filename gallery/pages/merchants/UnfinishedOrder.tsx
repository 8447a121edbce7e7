/*
 * Shows a shop's catalogue to a buyer whose earlier order there got no answer.
 * AfterUnansweredOrder first sets up offline storage for the business, then writes such an order
 * into it, and lets the menus render once the write is done. It needs the session around it, from
 * which it takes the business id.
 */
import { cipher, keyValueStore, secureStore } from '@marevo/device';
import { keptOrder, useAuth } from '@marevo/merchants/parts';
import { configureOfflineStorage, createNativeOfflineSealer } from '@marevo/ui';
import { type ReactNode, useEffect, useState } from 'react';
import { BusinessSession } from '../../frame/BusinessBuying';
import { MerchantMenus } from '../../frame/MerchantMenus';

export const bare = true;

const SHOP = 'owino';
/**
 * Two routes make a history, with the catalogue on top and Wholesale beneath it to go back to.
 */
const ROUTES = [{ name: 'Wholesale' }, { name: 'WholesalerCatalogue', params: { merchantId: SHOP } }];

const UNANSWERED = {
  seller_merchant_id: SHOP,
  operation_id: 'order-of-the-gallery',
  lines: [
    { wholesale_offer_id: 'bulk-super-rice-25-kg--owino', quantity: 4 },
    { wholesale_offer_id: 'bulk-cooking-oil-2-litres--owino', quantity: 2 },
  ],
};

/** The page of a shop, as a member of a business finds it after an order there got no answer. */
export const Page = () => (
  <BusinessSession assisted={false}>
    <AfterUnansweredOrder>
      <MerchantMenus initialState={{ routes: ROUTES }} />
    </AfterUnansweredOrder>
  </BusinessSession>
);

function AfterUnansweredOrder({ children }: { children: ReactNode }) {
  const businessId = useAuth().session?.merchantId;
  const [isKept, setIsKept] = useState(false);
  useEffect(() => {
    // Without a business there is no scope to store under. The effect runs again when the id
    // arrives.
    if (!businessId) return;
    // Storage has to be configured before the write below, which depends on its scope and sealer.
    configureOfflineStorage({
      storage: keyValueStore,
      app: 'gallery',
      scope: () => businessId,
      sealer: createNativeOfflineSealer('marevo.gallery.offline_key', secureStore, cipher),
    });
    void keptOrder(businessId, SHOP)
      .write(UNANSWERED)
      .then(() => setIsKept(true));
  }, [businessId]);
  // Gives false, which renders nothing, until the order is stored. Otherwise the catalogue could
  // look for it too early.
  return isKept && children;
}
