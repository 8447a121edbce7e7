import { queryOptions, useQuery } from '@tanstack/react-query';
import { useContext } from 'react';
import { getMe } from '../api/calls/business';
import { sessionRevision } from '../api/clientSession';
import type { MerchantCapabilities, MerchantPermission } from '../records/MerchantMe';
import { AuthContext, useAssistedWholesaleUI } from './MerchantAuthContext';

const CHECK_MS = 60_000;

/** What an agent may do for any business, whatever its own record says: find goods, order and pay. */
const ASSISTED_PERMISSIONS: readonly MerchantPermission[] = ['purchasing.view', 'purchasing.place', 'purchasing.pay'];

const assistedCapabilities = (merchantId: string): MerchantCapabilities => ({
  version: 1,
  merchantId,
  classification: 'PENDING_CLASSIFICATION',
  operatingModels: [],
  primaryModel: null,
  businessCapabilities: [],
  denied: [],
  features: ['procurement.view', 'procurement.place'],
  restrictions: [],
  notices: [],
  labels: { products: 'Goods', orders: 'Orders' },
});

/** Belongs to this sign-in: the next member may have other rights. Later parts of a page don't ask again. */
const meQuery = () => queryOptions({ queryKey: ['me', sessionRevision()], queryFn: getMe, staleTime: 10_000 });

/** The member's own record, but no copy that the phone has kept of the business that was signed in before. */
function useMe(enabled: boolean) {
  const merchantId = useContext(AuthContext)?.session?.merchantId;
  const { data } = useQuery({ ...meQuery(), enabled });
  return data && (!merchantId || data.merchantId === merchantId) ? data : undefined;
}

/** Null while unknown. */
export function useMyCapabilities(): MerchantCapabilities | null {
  const merchantId = useAssistedWholesaleUI()?.session?.merchantId;
  const me = useMe(!merchantId);
  return merchantId ? assistedCapabilities(merchantId) : (me?.capabilities ?? null);
}

/** Null while unknown: the member then counts as having no permission. */
export function useMyPermissions(): readonly MerchantPermission[] | null {
  const isAssisted = useAssistedWholesaleUI() !== null;
  const me = useMe(!isAssisted);
  return isAssisted ? ASSISTED_PERMISSIONS : (me?.permissions ?? null);
}

/** For the merchant's own tools, which follow changes of the business. A failed refresh keeps the last answer. */
export function useCapabilityState() {
  const query = useQuery({
    ...meQuery(),
    refetchOnWindowFocus: true,
    refetchInterval: CHECK_MS,
  });
  const { data, isError } = query;
  const state = data ? 'ready' : isError ? 'error' : 'loading';
  return { caps: data?.capabilities ?? null, state, query } as const;
}
