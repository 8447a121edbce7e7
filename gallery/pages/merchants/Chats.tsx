import { BusinessSession } from '../../frame/BusinessBuying';
import { MerchantMenus } from '../../frame/MerchantMenus';

export const bare = true;

/** All chats of the shop; with `&restaurant` as a restaurant has them. */
export function Page() {
  const restaurant = new URLSearchParams(window.location.search).has('restaurant');
  return (
    <BusinessSession assisted={false}>
      <MerchantMenus initialOther={{ route: 'Chats', params: { restaurant } }} />
    </BusinessSession>
  );
}
