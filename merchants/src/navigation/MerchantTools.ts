import type { RecordQuery } from '@marevo/ui/writes';
import { type ComponentType, createContext, useContext } from 'react';
import type { CommerceRecord } from '../records/CommerceRecord';
import type { WholesalePurchaseOrder } from '../records/PurchaseOrder';
import type { SpecialPriceProduct } from './routes';

/** What a merchant's own app shows between the buying screens. An agent sees none of it. */
export interface MerchantTools {
  /** Screens beside the wholesale ones, by the names under which the menus open them. */
  screens?: Record<string, ComponentType<{ route: { params?: object } }>>;
  SellSection?: ComponentType<{ initialTab?: string; focused?: SpecialPriceProduct }>;
  /** The shop's regular buyers and their special prices; `focused` is about one product alone. */
  BuyersCard?: ComponentType<{ focused?: SpecialPriceProduct }>;
  FarmProcurement?: ComponentType<{ openPurchases: () => void }>;
  PriceRequests?: ComponentType<{ side: 'BUYER' | 'SELLER' }>;
  ApprovalsCard?: ComponentType;
  /** What a shop still misses before it can trade. */
  ReadinessCard?: ComponentType;
  ReceivingQueueCard?: ComponentType;
  CounterAuthorizationCard?: ComponentType;
  CommerceChatButton?: ComponentType<CommerceChatButtonProps>;
  /** What the shop earns with an order. */
  OrderProceeds?: ComponentType<{ order: WholesalePurchaseOrder }>;
  /** Accepting, refusing, sending and handing over. */
  SellerActions?: ComponentType<SellerActionsProps>;
  /** Picking and packing. */
  PoWarehouseCard?: ComponentType<PoWarehouseCardProps>;
}

export interface CommerceChatButtonProps {
  record: CommerceRecord;
  /** The chat is with the other party of the order. Otherwise it is with Marevo's support. */
  peer?: boolean;
  label: string;
  disabled?: boolean;
  /** Whether the user may write, as the screen has decided. Left out, members who manage orders may. */
  mayChat?: boolean;
}

interface SellerActionsProps {
  order: WholesalePurchaseOrder;
  /** The read that the order is from. */
  query: RecordQuery<{ detail: WholesalePurchaseOrder }>;
  disabled: boolean;
}

interface PoWarehouseCardProps {
  orderId: string;
  disabled: boolean;
  onContinue: () => void;
}

export const MerchantToolsContext = createContext<MerchantTools>({});

export const useMerchantTools = () => useContext(MerchantToolsContext);
