/*
 * Maps the business screens to loaders that import a screen's module only when it is asked for;
 * the workspace is accepted only with a valid business id.
 */
import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { paramsOf } from '../navigation/params/paramRules';
import { validBusinessId } from './businessIdentity';

export const businessScreens = {
  BusinessAccounts: { load: async () => (await import('./accounts/BusinessAccounts')).BusinessAccounts },
  BusinessWorkspace: {
    load: async () => (await import('./workspace/BusinessWorkspace')).BusinessWorkspace,
    ids: ['businessId'],
    accepts: (params) => validBusinessId(paramsOf(params).businessId),
  },
} satisfies Partial<ConsumerScreens>;
