import type { ShopAssistantAction, ShopAssistantBlock } from '../../records/assistant/ShopAssistantMessage';

/** The only way in which a block acts or leads elsewhere. Without an optional member, the control that needs it is not shown. */
export interface ShopAssistantBlockContext {
  sendAction: (action: ShopAssistantAction, missionId?: string) => void;
  /** Sends words as if the customer had typed them. */
  sendText: (text: string) => void;
  saveProduct: (productId: string, merchantProductId: string) => void;
  requestCancel: (orderLineId: string, amount: string) => void;
  /** A turn is being sent. */
  busy: boolean;
  /** This block is the current one of its type: older ones only show what was. */
  isLive: boolean;
  openCart: () => void;
  openCheckout: () => void;
  openOrder: (orderId: string) => void;
  openMission: (missionId: string) => void;
  openProduct: (productId: string, merchantProductId?: string) => void;
  openBrowse: () => void;
  openFood?: (words?: string) => void;
  openRestaurant?: (restaurant: { storeRef: string; name: string; dishId: string; dishName: string }) => void;
  openMotor?: (listingId: string) => void;
  openProperty?: (listingId: string) => void;
  openMotors?: (search: MarketSearch) => void;
  openPropertyMarket?: (search: MarketSearch) => void;
  openMotorServices?: (search: ServiceSearch) => void;
  openPropertyServices?: (search: ServiceSearch) => void;
  openMotorProfessional?: (partnerId: string) => void;
  openPropertyProfessional?: (partnerId: string) => void;
}

export interface MarketSearch {
  words: string;
  district: string;
  /** Digits, as the server sent them. */
  maxPrice?: string;
}

export interface ServiceSearch {
  profession?: string;
  district?: string;
}

export interface BlockProps {
  block: ShopAssistantBlock;
  ctx: ShopAssistantBlockContext;
}
