import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { comingLater } from '../navigation/comingLater';
import { paramsOf } from '../navigation/params/paramRules';
import { validBusinessId } from './businessIdentity';

export const businessScreens = {
  BusinessAccounts: { load: comingLater },
  BusinessWorkspace: {
    load: comingLater,
    ids: ['businessId'],
    accepts: (params) => validBusinessId(paramsOf(params).businessId),
  },
} satisfies Partial<ConsumerScreens>;
