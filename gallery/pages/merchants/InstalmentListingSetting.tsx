import { InstalmentListingSetting, MerchantToolsContext, WholesaleNavigator } from '@marevo/merchants/parts';
import { Screen } from '@marevo/ui';
import { BusinessSession } from '../../frame/BusinessBuying';

export const bare = true;

const screens = {
  Listing: () => (
    <Screen title="Fast charger with cable">
      <InstalmentListingSetting kind="wholesale" id="fast-charger-with-cable" />
    </Screen>
  ),
};

/** The setting on the page of one item, as a member of the shop sees it. */
export const Page = () => (
  <BusinessSession assisted={false}>
    <MerchantToolsContext value={{ screens }}>
      <WholesaleNavigator initialState={{ routes: [{ name: 'Listing' }] }} />
    </MerchantToolsContext>
  </BusinessSession>
);
