import { CustomerShop } from '../../frame/CustomerShop';

export const bare = true;

/** Opens any screen above Home: `&route=OrderDetail&params={"orderId":"o1"}`, and with `&assisted` as an agent sees it. */
export function Page() {
  const query = new URLSearchParams(window.location.search);
  const route = query.get('route');
  const params = JSON.parse(query.get('params') ?? 'null') ?? undefined;
  const routes = [{ name: 'Home' }, ...(route ? [{ name: route, params }] : [])];
  return <CustomerShop assisted={query.has('assisted')} initialState={{ routes }} />;
}
