/** The parts of a merchant's own app, each with its screens. A part is marked while one of its screens is shown. */
export const DOMAIN = {
  home: { key: 'home', label: 'Home', root: 'Home', routes: ['Home', 'Notifications', 'FarmSellerHome'] },
  orders: {
    key: 'orders',
    label: 'Orders',
    root: 'Orders',
    routes: [
      'Orders',
      'InstalmentOrders',
      'OrderDetail',
      'Pos',
      'PropertyBuyers',
      'PropertyVisits',
      'PropertyOffers',
      'PropertySales',
      'MotorsBuyers',
      'MotorsVisits',
      'MotorsOffers',
      'MotorsSales',
    ],
  },
  products: {
    key: 'products',
    label: 'My Store',
    root: 'Products',
    routes: [
      'Products',
      'MyListings',
      'ProductRecords',
      'AddProduct',
      'ProductWorkspace',
      'Catalog',
      'CatalogueProposals',
      'Inventory',
      'ListingDetails',
      'MenuSections',
      'Wholesale',
      'WholesalerCatalogue',
      'WholesaleOfferDetail',
      'PurchaseOrder',
      'AssetInventory',
      'PropertyAdd',
      'PropertyList',
      'PropertyProjects',
      'MotorsAdd',
      'MotorsVehicles',
    ],
  },
  chat: { key: 'chat', label: 'Chat', root: 'Chat', routes: ['Chat', 'ChatThread'] },
  money: {
    key: 'money',
    label: 'Money',
    root: 'Money',
    routes: ['Money', 'Wallet', 'Dashboard', 'Settlements', 'PayoutAccounts', 'PropertyMoney', 'MotorsMoney'],
  },
  growth: {
    key: 'growth',
    label: 'Growth',
    root: 'Growth',
    routes: ['Growth', 'Ads', 'SocialCommerce', 'PromoCodes', 'ProductRequests', 'Insights'],
  },
  business: {
    key: 'business',
    label: 'Business',
    root: 'Store',
    routes: [
      'Store',
      'InstalmentSettings',
      'PosManage',
      'BusinessCategories',
      'StoreTools',
      'StoreHours',
      'ManageStaff',
      'Customers',
      'Company',
      'BusinessProfile',
      'MerchantAccount',
      'MerchantVerification',
      'PasswordSecurity',
      'Help',
    ],
  },
} as const;

/** The screens of the merchant's assistant. */
export const AI_ROUTES = ['AssistantHome', 'ChatHistory', 'ContextChat'] as const;

/**
 * Where the assistant's entry would stand in the way.
 * @public
 */
export const AI_HIDDEN_ON: readonly MerchantRoute[] = ['ChatThread', 'Pos', 'PosManage'];

/**
 * Taken from the object, so a part added to DOMAIN is a valid key at once.
 */
type DomainKey = keyof typeof DOMAIN;

/**
 * The names stay literal through the "as const" on DOMAIN and AI_ROUTES; without it this would
 * widen to string and a misspelt screen would compile. 'More' is added by hand because no part
 * lists it.
 */
export type MerchantRoute = (typeof DOMAIN)[DomainKey]['routes'][number] | 'More' | (typeof AI_ROUTES)[number];

/** An entry of the menu. */
export interface MerchantDomain {
  /**
   * Tells what an entry is for, whatever its label: a dealer's "Vehicles" still has the key
   * 'products'. Lookups return this key, and 'more' is the one that has no part in DOMAIN.
   */
  key: DomainKey | 'more';
  /**
   * Only a default for some businesses: a farm's menu holds a copy of home called 'My Farm'.
   */
  label: string;
  /** Opened when the entry is chosen. */
  root: MerchantRoute;
  /**
   * The entry is marked while one of these is shown. In the menus built from these parts the root
   * is among them, so choosing an entry also marks it.
   */
  routes: readonly MerchantRoute[];
}

/**
 * Follows the order in which DOMAIN is written, so moving a part there reorders the wide menu and
 * the farm's "More".
 */
export const MERCHANT_DOMAINS: readonly MerchantDomain[] = Object.values(DOMAIN);
