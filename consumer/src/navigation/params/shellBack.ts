import type { ConsumerRoute } from '../routes';

/** Screens without a way back of their own: the frame draws one. */
const SHELL_BACK_ROUTES: ReadonlySet<ConsumerRoute> = new Set([
  'SellOptions',
  'HomeRecommendationList',
  'Browse',
  'Build',
  'Health',
  'Farm',
  'FarmProductDetail',
  'FarmCart',
  'Used',
  'UsedListing',
  'UsedCheckout',
  'Sell',
  'SellListing',
  'Category',
  'Cart',
  'WantedAlerts',
  'AssetMarket',
  'AssetListing',
  'AssetCompare',
  'AssetChecklist',
  'AssetWorkspace',
  'AssetSell',
  'AssetDeal',
  'AssetProfessionals',
  'ProfessionalProfile',
  'ProfessionalEnquiry',
  'BecomeProfessional',
  'ProfessionalWorkspace',
] as const);

export const hasShellBack = (route: ConsumerRoute): boolean => SHELL_BACK_ROUTES.has(route);

interface BackNavigation {
  canGoBack: () => boolean;
  goBack: () => void;
}

/** Leads back, or elsewhere when the screen is the first one. */
export function backOr(navigation: BackNavigation, otherwise: () => void): void {
  if (navigation.canGoBack()) navigation.goBack();
  else otherwise();
}
