import { BusinessBuying } from '../../frame/BusinessBuying';
import { routesTo } from '../../frame/MerchantMenus';

export const bare = true;

/**
 * Opens any wholesale screen above the buying home, as a member of the business sees it:
 * `&route=PurchaseOrder&params={"id":"po-1"}`; with `&assisted` as an agent does. The business is that of the agent's first
 * customer, who keeps a shop; `&customer=Charles` opens another one, which buys there.
 */
export function Page() {
  const query = new URLSearchParams(window.location.search);
  const route = query.get('route') ?? 'Wholesale';
  const params = JSON.parse(query.get('params') ?? 'null') ?? undefined;
  return <BusinessBuying assisted={query.has('assisted')} initialState={{ routes: routesTo(route, params) }} />;
}
