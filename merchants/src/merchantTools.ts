import { BusinessCategories } from './businessCategories/BusinessCategories';
import { BuyersCard } from './buyers/BuyersCard';
import { CounterAuthorizationCard } from './buying/counter/CounterAuthorizationCard';
import { CommerceChatButton } from './chats/CommerceChatButton';
import { FarmProcurement } from './farm/buying/FarmProcurement';
import { PoWarehouseCard } from './fulfilment/packing/PoWarehouseCard';
import { ReadinessCard } from './fulfilment/packing/ReadinessCard';
import { SellerActions } from './fulfilment/sale/SellerActions';
import { MerchantInstalmentOrders } from './instalments/agreements/MerchantInstalmentOrders';
import { MerchantInstalmentSettings } from './instalments/MerchantInstalmentSettings';
import type { MerchantTools } from './navigation/MerchantTools';
import { PriceRequests } from './priceRequests/PriceRequests';
import { ReceivingQueueCard } from './receiving/ReceivingQueueCard';
import { SaleProceeds } from './selling/proceeds/SaleProceeds';
import { SellSection } from './selling/SellSection';
import { ApprovalsCard } from './spending/ApprovalsCard';

/** What a merchant's own app shows between the buying screens. An agent's session has none of it. */
export const MERCHANT_TOOLS: MerchantTools = {
  ReadinessCard,
  screens: {
    BusinessCategories,
    InstalmentOrders: MerchantInstalmentOrders,
    InstalmentSettings: MerchantInstalmentSettings,
  },
  FarmProcurement,
  ReceivingQueueCard,
  CounterAuthorizationCard,
  CommerceChatButton,
  OrderProceeds: SaleProceeds,
  SellerActions,
  PriceRequests,
  SellSection,
  PoWarehouseCard,
  ApprovalsCard,
  BuyersCard,
};
