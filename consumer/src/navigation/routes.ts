/** The limits of a search for used things, in any category. */
export interface UsedLimits {
  cityId?: string;
  condition?: string;
  /** In shillings. */
  maxPrice?: number;
}

/** Every screen of the feature set with the parameters that it takes. Names and types only: this file imports no screen. */
export type ConsumerRouteParams = {
  /** `latest`: something was just asked there. */
  Assistant: { conversationId?: string; latest?: true } | undefined;
  DeepLink: { type?: string; id?: string; mode?: string } | undefined;
  Saved: undefined;
  MissionDetail: { missionId: string };
  Home: undefined;
  HomeRecommendationList: { vertical: string };
  SellOptions: undefined;
  Explore: { q?: string; cityId?: string } | undefined;
  Browse: { q?: string; presentation?: 'BUILD' | 'MOTORS'; cityId?: string } | undefined;
  BrowseHub: { vertical?: string } | undefined;
  BrowseResults: { vertical: string; domain: string; category: string; title: string };
  Build: { groupId?: string } | undefined;
  Health: { groupId?: string } | undefined;
  Farm: { groupId?: string; q?: string; cityId?: string } | undefined;
  FarmAssistant: { groupId?: string; cityId?: string } | undefined;
  FarmProductDetail: { listingId: string; groupId?: string; cityId?: string };
  FarmCart: undefined;
  ProductDetail: {
    productId: string;
    merchantProductId?: string;
    merchantId?: string;
    presentation?: string;
    /** How many the customer wanted before they tapped another colour or size. */
    quantity?: number;
    /** What the customer had chosen before, and can't have in the colour or size that they tapped since. */
    lost?: string;
    /** The offer that its shop has just cancelled in an order: the page begins with another one, if there is any. */
    cancelledId?: string;
  };
  Cart: undefined;
  Checkout: undefined;
  Orders: undefined;
  /** Each new `payAt`, a time, leads to the way to pay, and each new `at` to the return of this item, or to this detail. */
  OrderDetail: {
    orderId: string;
    payAt?: number;
    toReturn?: { itemId: string; at: number };
    toDetail?: { id: string; at: number };
  };
  OpsChat: { threadId: string };
  Profile: undefined;
  BusinessAccounts: undefined;
  BusinessWorkspace: { businessId: string };
  SavedLocations: undefined;
  /** `section`: opens at what was sold. Each new `itemsAt`, a time, leads to the customer's own items. */
  Sell: { presentation?: 'MOTORS'; section?: 'EARNINGS'; itemsAt?: number } | undefined;
  MyListings: undefined;
  /** Each new `finishAt`, a time, leads to what a draft still lacks, or to where it is put on sale. */
  SellListing: { listingId?: string; presentation?: 'MOTORS'; finishAt?: number } | undefined;
  AssetMarket: {
    vertical: 'MOTORS' | 'PROPERTY';
    motorSection?: string;
    q?: string;
    district?: string;
    /** Whole shillings, in digits. */
    maxPrice?: string;
    cityId?: string;
    categoryId?: string;
    /** The listing that a comparison starts from. */
    compareSeed?: { listingId: string; title: string };
  };
  AssetListing: { listingId: string };
  AssetCompare: {
    /** Ids of listings, joined by ",". */
    ids: string;
    motors?: true;
    property?: true;
  };
  AssetChecklist: { vertical: string; kind?: string; tenure?: string };
  AssetWorkspace:
    | {
        vertical?: string;
        section?: 'selling' | 'offers' | 'visits';
        /** The title of the listing whose visit was asked for: that one comes into view. */
        visitTo?: string;
        /** Shows only the offers on this listing of the customer's. */
        listingId?: string;
      }
    | undefined;
  AssetLead: { leadId: string };
  AssetSell: { vertical?: string; listingId?: string } | undefined;
  AssetDeal: { dealId: string };
  AssetProfessionals: { vertical: string; listingId?: string; profession?: string; district?: string };
  ProfessionalProfile: { partnerId: string; listingId?: string };
  ProfessionalEnquiry: { enquiryId: string };
  BecomeProfessional: { vertical?: string; partnerId?: string } | undefined;
  ProfessionalWorkspace: undefined;
  AssetAssistant: { vertical?: string } | undefined;
  Used: (UsedLimits & { q?: string; categoryId?: string; title?: string; presentation?: string }) | undefined;
  Category: UsedLimits & { nodeId: string; channel: 'B2C' | 'C2C' };
  WantedAlerts: undefined;
  UsedListing: { listingId: string };
  UsedCheckout: { listingId?: string } | undefined;
  C2cChat: { threadId: string };
  AiCommerce: undefined;
  ChatHistory: undefined;
  ContextChat: { conversationId: string; label?: string; contextType?: string; contextId?: string };
  InviteFriends: undefined;
  Rewards: undefined;
  Listings: { categoryId?: string; q?: string; title?: string; cityId?: string; presentation?: string } | undefined;
  Restaurants: { foodType?: string; q?: string; cityId?: string } | undefined;
  RestaurantMenu: { storeRef: string; name?: string; dishId?: string; dishName?: string };
  AccountStatus: undefined;
  ProductRequests: { productName?: string; categoryId?: string; channel?: string } | undefined;
  PaymentAccounts: undefined;
  Store: { merchantId: string };
  PasswordSecurity: undefined;
  PrivacySecurity: undefined;
  TermsPolicies: undefined;
  Help: { categoryId?: string; questionSlug?: string } | undefined;
  SupportCase: { caseId: string };
  More: undefined;
  SupportThread: { conversationId: string };
  MerchantChat: {
    threadId: string;
    title?: string;
    merchantId?: string;
    productId?: string;
    orderId?: string;
    parts?: true;
  };
  MerchantSearch: undefined;
};

export type ConsumerRoute = keyof ConsumerRouteParams;

/** Whether a screen is open while an agent shops for a customer; the others are for customers alone. */
const IS_OPEN_TO_AGENTS: Readonly<Record<ConsumerRoute, boolean>> = {
  Assistant: false,
  DeepLink: false,
  Saved: false,
  MissionDetail: false,
  Home: true,
  HomeRecommendationList: false,
  SellOptions: false,
  Explore: true,
  Browse: true,
  BrowseHub: false,
  BrowseResults: false,
  Build: true,
  Health: true,
  Farm: true,
  FarmAssistant: false,
  FarmProductDetail: true,
  FarmCart: true,
  ProductDetail: true,
  Cart: true,
  Checkout: true,
  Orders: true,
  OrderDetail: true,
  OpsChat: false,
  Profile: false,
  BusinessAccounts: false,
  BusinessWorkspace: false,
  SavedLocations: true,
  Sell: true,
  MyListings: true,
  SellListing: true,
  AssetMarket: true,
  AssetListing: true,
  AssetCompare: true,
  AssetChecklist: true,
  AssetWorkspace: true,
  AssetLead: true,
  AssetSell: true,
  AssetDeal: true,
  AssetProfessionals: false,
  ProfessionalProfile: false,
  ProfessionalEnquiry: false,
  BecomeProfessional: false,
  ProfessionalWorkspace: false,
  AssetAssistant: false,
  Used: true,
  Category: true,
  WantedAlerts: false,
  UsedListing: true,
  UsedCheckout: true,
  C2cChat: false,
  AiCommerce: false,
  ChatHistory: false,
  ContextChat: false,
  InviteFriends: false,
  Rewards: false,
  Listings: true,
  Restaurants: true,
  RestaurantMenu: true,
  AccountStatus: true,
  ProductRequests: false,
  PaymentAccounts: false,
  Store: true,
  PasswordSecurity: false,
  PrivacySecurity: false,
  TermsPolicies: true,
  Help: false,
  SupportCase: false,
  More: false,
  SupportThread: false,
  MerchantChat: false,
  MerchantSearch: false,
};

const ROUTES = Object.keys(IS_OPEN_TO_AGENTS) as ConsumerRoute[];

export const ASSISTED_ROUTES: ReadonlySet<ConsumerRoute> = new Set(ROUTES.filter((route) => IS_OPEN_TO_AGENTS[route]));

/** Screens that manage their own scrolling and spacing. */
export const FULL_BLEED_ROUTES: ReadonlySet<ConsumerRoute> = new Set([
  'Assistant',
  'BrowseHub',
  'BrowseResults',
  'FarmAssistant',
  'OpsChat',
  'AssetAssistant',
  'AiCommerce',
  'ChatHistory',
  'ContextChat',
  'SupportCase',
  'SupportThread',
  'MerchantChat',
  'C2cChat',
  'AssetLead',
] as const);
