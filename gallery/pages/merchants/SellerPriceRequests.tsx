/*
 * Opens the merchant menus on the selling side of Wholesale, with the price requests put in as
 * SellSection.
 */
import { MERCHANT_TOOLS, MerchantToolsContext, SellerPriceRequests } from '@marevo/merchants/parts';
import { BusinessSession } from '../../frame/BusinessBuying';
import { MerchantMenus } from '../../frame/MerchantMenus';

export const bare = true;

/**
 * The spread comes first, so this one tool is replaced and the others stay as they are.
 */
const TOOLS = { ...MERCHANT_TOOLS, SellSection: SellerPriceRequests };

const OPENED = { routes: [{ name: 'Wholesale', params: { wholesaleSide: 'SELL' } }] };

/** What buyers ask a shop for. No screen shows it yet. */
export const Page = () => (
  <BusinessSession assisted={false}>
    <MerchantToolsContext value={TOOLS}>
      <MerchantMenus initialState={OPENED} />
    </MerchantToolsContext>
  </BusinessSession>
);
