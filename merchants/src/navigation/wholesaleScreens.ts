import { buyingScreens } from '../buying/screens';
import { catalogueScreens } from '../catalogue/screens';
import { offerScreens } from '../offer/screens';
import { purchaseOrderScreens } from '../purchaseOrder/screens';
import type { WholesaleScreens } from './WholesaleScreen';

/** All screens, as their rooms register them. */
export const WHOLESALE_SCREENS: WholesaleScreens = {
  ...buyingScreens,
  ...offerScreens,
  ...catalogueScreens,
  ...purchaseOrderScreens,
};
