import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { comingLater } from '../navigation/comingLater';
import {
  validBuildParams,
  validCategoryParams,
  validFarmCartParams,
  validFarmParams,
  validFarmProductParams,
  validHealthParams,
} from './homeParams';

export const catalogueScreens = {
  Build: { load: comingLater, accepts: validBuildParams },
  Health: { load: comingLater, accepts: validHealthParams },
  Farm: { load: comingLater, accepts: validFarmParams },
  FarmProductDetail: { load: comingLater, ids: ['listingId'], accepts: validFarmProductParams },
  FarmCart: { load: comingLater, accepts: validFarmCartParams },
  Category: { load: comingLater, ids: ['nodeId', 'channel'], accepts: validCategoryParams },
  WantedAlerts: { load: comingLater },
} satisfies Partial<ConsumerScreens>;
