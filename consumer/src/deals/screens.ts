import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { comingLater } from '../navigation/comingLater';
import { needsId } from '../navigation/params/paramRules';

export const dealScreens = {
  AssetDeal: { load: comingLater, ids: ['dealId'], accepts: needsId('dealId') },
} satisfies Partial<ConsumerScreens>;
