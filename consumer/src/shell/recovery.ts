/*
 * Chooses where to lead someone whose screen can't open, and the words for that place. A lookup
 * goes one step only, but repeated failures still come to an end: AssetDeal leads to
 * AssetWorkspace, that to Orders, and Orders to Home.
 */
import type { ConsumerRoute } from '../navigation/routes';

/**
 * The keys define RecoveryDestination, so a destination without a label doesn't compile.
 */
const RECOVERY_LABELS = {
  Home: 'Home',
  Orders: 'Orders',
  ChatHistory: 'Chats',
  More: 'More',
  Browse: 'Marevo Shop',
  Used: 'Marevo Second Hand',
  Restaurants: 'Restaurants',
  Cart: 'Cart',
  Sell: 'Sell',
  Saved: 'Saved',
  AssetWorkspace: 'Choose vehicles or property',
  BusinessAccounts: 'My businesses',
} as const satisfies Partial<Record<ConsumerRoute, string>>;

type RecoveryDestination = keyof typeof RECOVERY_LABELS;

/** Where a screen that can't open leads instead; the others lead to Home. */
const RECOVERY_DESTINATIONS: Partial<Record<ConsumerRoute, RecoveryDestination>> = {
  MissionDetail: 'Saved',
  ProductDetail: 'Browse',
  Store: 'Browse',
  OrderDetail: 'Orders',
  Cart: 'Orders',
  AssetWorkspace: 'Orders',
  Checkout: 'Cart',
  UsedListing: 'Used',
  UsedCheckout: 'Used',
  AiCommerce: 'Used',
  SellListing: 'Sell',
  RestaurantMenu: 'Restaurants',
  AssetDeal: 'AssetWorkspace',
  BecomeProfessional: 'More',
  ProfessionalWorkspace: 'More',
  BusinessAccounts: 'More',
  WantedAlerts: 'More',
  PasswordSecurity: 'More',
  Saved: 'More',
  Profile: 'More',
  SavedLocations: 'More',
  MyListings: 'More',
  ProfessionalEnquiry: 'ChatHistory',
  AssetLead: 'ChatHistory',
  OpsChat: 'ChatHistory',
  C2cChat: 'ChatHistory',
  ContextChat: 'ChatHistory',
  MerchantChat: 'ChatHistory',
  SupportThread: 'ChatHistory',
  SupportCase: 'ChatHistory',
  MerchantSearch: 'ChatHistory',
  BusinessWorkspace: 'BusinessAccounts',
};

/**
 * A route without an entry falls back to Home. That includes Home itself, so a caller can get back
 * the route it passed in.
 */
export const recoveryDestination = (route: ConsumerRoute): RecoveryDestination =>
  RECOVERY_DESTINATIONS[route] ?? 'Home';

export const recoveryLabel = (destination: RecoveryDestination): string => RECOVERY_LABELS[destination];
