import { buyingScreens } from '../buying/screens';
import { catalogueScreens } from '../catalogue/screens';
import type { WholesaleScreens } from '../navigation/WholesaleScreen';
import { offerScreens } from '../offer/screens';
import { purchaseOrderScreens } from '../purchaseOrder/screens';

/** All screens, as their rooms register them. */
export const WHOLESALE_SCREENS: WholesaleScreens = {
  ...buyingScreens,
  ...offerScreens,
  ...catalogueScreens,
  ...purchaseOrderScreens,
};
